/*
 * Builds the catalogue of study fields and their majors, once, when the module loads. Only the
 * keys are fixed then: the names are getters that ask for the text at each reading, so they follow
 * a later change of language. A major's key is normally also the key of its text, and a short
 * table lists the exceptions.
 */
import { I18n, type MessageKey, message } from '#/i18n/I18n';

/** Majors whose names stand under another key. */
const nameKeys: Record<string, MessageKey | undefined> = {
  electrical_engineering: 'electrical_electronic_engineering',
  biomedical_engineering: 'biomedical_bioengineering',
  communication: 'journalism_and_mass_communication',
  biology: 'biological_biomedical_science',
  language: 'major_language',
};

/**
 * The majors are split at single spaces, so a piece of a joined string must end with one, or two
 * keys run together. The category can differ from the name's key: "natural_sciences" is shown as
 * "math_and_natural_sciences".
 */
const field = (category: string, name: MessageKey, majors: string) => ({
  category,
  // Spreading a field into a new object would freeze this name in the language of that moment.
  get name() {
    return I18n.t[name];
  },
  majors: majors.split(' ').map(key => ({
    key,
    get name() {
      // "biology" is looked up as "biological_biomedical_science", while "physics" has no
      // exception and is looked up as itself. The key of the major stays the same in both cases.
      return message('', nameKeys[key] ?? key);
    },
  })),
});

/** What a user may be interested in: fields of study with their majors. */
export const studyFields = {
  select_interest_fos_engineering_and_technology: field(
    'engineering_and_technology',
    'engineering_and_technology',
    'mechanical_engineering materials computer_engineering aerospace chemical_engineering computer_science ' +
      'electrical_engineering industrial_engineering environmental_engineering biological_agricultural_engineering ' +
      'civil_engineering biomedical_engineering nuclear_engineering',
  ),
  select_interest_fos_math_and_natural_sciences: field(
    'natural_sciences',
    'math_and_natural_sciences',
    'environmental_science actuarial_science agriculture physics geosciences mathematics statistics chemistry',
  ),
  select_interest_fos_social_sciences: field(
    'social_sciences',
    'social_sciences',
    'area_studies criminology philosophy social_work urban_planning sociology anthropology religion psychology ' +
      'communication public_policy_analysis law education political_science economics public_affairs ' +
      'public_management_administration',
  ),
  select_interest_fos_business_and_management: field(
    'business_and_management',
    'business_and_management',
    'mba human_resource_management marketing international_business accounting finance information_systems ' +
      'management strategy operations entrepreneurship supply_chain_and_logistics financial_engineering',
  ),
  select_interest_fos_life_sciences_and_medicine: field(
    'life_sciences_and_medicine',
    'life_sciences_and_medicine',
    'public_health epidemiology health pharmacy biology medicine',
  ),
  select_interest_fos_arts_and_humanities: field(
    'arts_and_humanities',
    'arts_and_humanities',
    'language fine_arts architecture literature english history',
  ),
};
