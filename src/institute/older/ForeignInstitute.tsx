/*
 * Puts together the four tabs of a foreign institute's page: database, application, questions and
 * programmes. TabbedPage calls the tabs function with its own select, through which the database
 * tab can lead over to the questions; the key 'qa' has to be the same in both places. What is left
 * of the props, such as defaultTab and gaKey, passes through to TabbedPage.
 */
import { TagPage } from '#/community/tags/TagPage';
import type { Tag } from '#/data/community/Tag';
import type { Institute } from '#/data/content/institute/Institute';
import { ProgramListPage } from '#/opportunity/programs/ProgramList';
import { TabbedPage, type TabbedPageProps } from '#/widgets/frame/TabbedPage';
import { ForeignApplication } from './ForeignApplication';
import { ForeignDatabase } from './ForeignDatabase';

interface Props extends TabbedPageProps {
  institute: Institute;
  slug: string;
  /** What led here. */
  referer?: string;
  /** The institute's tag, for those who want to follow it. */
  tag?: Tag;
  /** The field of study with which the programmes begin. */
  fosKey?: string;
}

/** The older page of a foreign institute. */
export function ForeignInstitute({ institute, slug, referer, tag, fosKey, ...page }: Props) {
  // With the slug 'us.x' and the referer 'ad' the database reports institute_ex_us.x_from_ad and
  // the application institute_ex_us.x_oversea. An empty referer counts as none.
  const view = `institute_ex_${slug}`;
  return (
    <TabbedPage
      {...page}
      tabs={select => [
        {
          key: 'database',
          title: 'institute_database',
          icon: 'icon_database',
          view: referer ? `${view}_from_${referer}` : view,
          page: <ForeignDatabase institute={institute} tag={tag} onMoreQuestions={() => select('qa')} />,
        },
        {
          key: 'application',
          title: 'institute_application',
          icon: 'icon_opportunity',
          view: `${view}_oversea`,
          page: <ForeignApplication institute={institute} />,
        },
        {
          key: 'qa',
          title: 'institute_qa',
          icon: 'home_qa',
          page: <TagPage tagKey={institute.cnName} tagName={institute.name} tagCnName={institute.cnName} />,
        },
        {
          key: 'program',
          title: 'institute_program',
          icon: 'icon_program',
          view: 'program_list',
          page: <ProgramListPage instituteSlug={slug} fosKey={fosKey} />,
        },
      ]}
    />
  );
}
