import { Colors } from '#/core/colors';
import { message } from '#/i18n/I18n';

/** Rankings of whole institutes; "quorvan" is the service's own. */
export const instituteRankingKeys = `
  quorvan arwu cn_caijinglei15 cn_china15 cn_ligonglei15 cn_minzulei15 cn_nonglinlei15 cn_shifanlei15
  cn_tiyulei15 cn_yishulei15 cn_yiyaolei15 cn_yuyanlei15 cn_zhengfalei15 cn_zhuanke16 cn_zonghelei15 fortune500
  qs times usnews usnews_global usnews_liberal_arts_college usnews_school_business usnews_school_engineering
  usnews_school_fine_arts usnews_school_law usnews_school_medical_primary_care usnews_school_medical_research
`
  .trim()
  .split(/\s+/);

/** The majors by which the service ranks institutes. */
export const rankedMajorKeys = `
  accounting actuarial_science aerospace agriculture agriculture_engineering animal_science anthropology
  aquaculture architectural_engineering architecture area_studies artistic_theory arts_management
  atmospheric_science basic_medicine biological_agricultural_engineering biological_engineering biology
  biomedical_engineering biostatistics business_analytics chemical_engineering chemistry civil_engineering
  clinical_medicine communication computer_engineering computer_science criminology data_science design
  drama_and_film economics education electrical_engineering electronic_engineering english entrepreneurship
  environmental_construction_and_equipment_engineering environmental_engineering environmental_science
  epidemiology exercise_and_sport_science finance financial_engineering fine_art fine_arts
  food_science_and_technology forestry geography geology geophysics geosciences health history
  human_resource_management industrial_engineering information_systems international_business language law
  literature management marketing materials mathematics mba mechanical_engineering medicine mineral_engineering
  music_and_dance natural_conservation_and_ecology nuclear_engineering nursing nutrition oceanography operations
  pharmacy philosophy physics plant_science political_science prataculture psychology public_affairs
  public_health public_management_administration public_policy_analysis religion social_work sociology
  software_engineering statistics strategy supply_chain_and_logistics textile_and_light_industry urban_planning
  veterinary_medicine water_resources_engineering
`
  .trim()
  .split(/\s+/);

/** Absent for rankings that screens leave out. */
export const getRankingNameByKey = (key: string) =>
  message(
    'institute_rankingkey_',
    key.replace('usnews_school_', '').replace('usnews_liberal_arts_college', 'liberal_arts'),
  );

/** One colour for rankings of the world, another for those of a country. */
export const getRankingColorByKey = (key: string) =>
  ['times', 'qs', 'arwu', 'usnews_global'].includes(key) ? Colors.globalYellow : Colors.nationalGreen;
