import { gql } from '#/core/documents';
import { query, withAllVariables } from '#/core/requests';
import { I18n } from '#/i18n/I18n';
import { Institute } from './Institute';
import { Industry } from './InstituteGraduations';

/** The service keeps companies among its institutes. */
export class Company extends Institute {
  get headquarters() {
    return this.text('company.headquarters').trim();
  }
  get specialties() {
    return this.text('company.specialties').trim();
  }
  get industries() {
    return this.many('company.industries_data', () => Industry);
  }
  get introduction() {
    return this.text('company.introduction').trim();
  }
  get culture() {
    return this.text('company.corporate_culture').trim();
  }
  /** How many work there, in steps; empty when nobody knows. */
  get size() {
    const { t, formatString } = I18n;
    const employees = this.number('company.num_employees');
    const step = [500_000, 100_000, 50_000, 10_000, 2000, 500, 150, 50].find(least => employees >= least);
    if (!step) return employees > 0 ? formatString(t.less_than_employees, 50) : '';
    return step < 10_000
      ? formatString(t.more_than_employees, step)
      : formatString(t.more_then_thousand_employees, step / 10_000);
  }
}

const name = gql`name wikipedia { localized_name { cn en } }`;
const industry = gql`category key name { en cn }`;

export const getCompany = query(
  'institute.item',
  Company,
  gql<{ slug: string }>`
    query getInstituteCompany($slug: String!) {
      institute {
        item: getBySlug(slug: $slug) {
          id slug ${name} one_sentence native_name official_website
          company {
            headquarters specialties num_employees financing_situation introduction corporate_culture
            industries_data { ${industry} }
          }
          info { founding_year address phone email }
        }
      }
    }
  `,
);

/** The parts of an industry, all at once. */
export const getIndustries = withAllVariables(
  query(
    'institute.search_industries.items',
    [Industry],
    gql<{ categoryKey: string }>`
      query getIndustries($categoryKey: String!) {
        institute { search_industries(category: $categoryKey) { items { ${industry} } } }
      }
    `,
  ),
);

export const searchCompany = withAllVariables(
  query(
    'institute.search.items',
    [Company],
    gql<{ industries?: string[]; q?: string; offset?: number }>`
      query searchCompany($industries: [String], $offset: Int, $q: String) {
        institute {
          search(industries: $industries, size: 20, offset: $offset, institute_kind: "company", q: $q) {
            items {
              slug ${name} native_name official_website
              company { headquarters specialties num_employees financing_situation }
            }
          }
        }
      }
    `,
  ),
);
