/*
 * Presents the raw record of an institute as values that screens can use. Its getters look up
 * dotted paths on access and keep no result of their own, so translated texts follow the language
 * of the moment. Larger areas are handed to section models through `part`, and lists to other
 * models through `many`; several getters just forward to such a section. The tables of guides and
 * badges fix what can be shown and in which order, and the record decides which of their entries
 * remain.
 */
import { latest, type Raw, RecordModel } from '#/core/records';
import { settings } from '#/core/settings';
import { storageUrl, storedPngUrl } from '#/core/siteAddresses';
import type { Scene } from '#/core/UserState';
import { Thread } from '#/data/community/Thread';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { Offer } from '#/data/content/cases/Offer';
import { fieldIconUrl } from '#/data/content/fos/FieldOfStudyBasicInfo';
import { Program } from '#/data/content/program/Program';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { GoAbroadInfo } from './GoAbroadInfo';
import { InstituteGraduations } from './InstituteGraduations';
import { getRegionNameByCountry } from './regionNames';
import {
  InstituteAcademicsSection,
  InstituteAdmissionSection,
  InstituteCampusSection,
  InstituteChinaSection,
  InstituteFinanceSection,
  InstituteGaokaoSection,
  InstituteInfoSection,
  InstituteStatSection,
  InstituteStudentSection,
  InstituteUndergraduateSection,
} from './sections';

/**
 * The dot is part of the test, so a slug such as 'cnx' doesn't count. Without a slug the answer is
 * false.
 */
export const isChineseInstitute = (slug: string | undefined) => slug?.startsWith('cn.') ?? false;

/** A thread of the community that serves as a guide: where the record names it, and how screens show it. */
interface Guide {
  /**
   * Relative to thread_tag.institute_resource in the record; `guides` puts that in front and adds
   * '.id' to find the thread.
   */
  path: string;
  iconName: 'graduation-cap' | 'book' | 'university' | 'globe';
  /**
   * Kept as a key and translated when the guides are asked for, so these constant tables work in
   * either language.
   */
  title: MessageKey;
  /** For whom it is; for all when absent. */
  scenes?: Scene[];
}

/**
 * The order is kept on the screen. Titles have to match the message keys letter by letter,
 * including their unusual spellings.
 */
const academicGuides: Guide[] = [
  {
    path: 'xueba_guide.planning',
    iconName: 'graduation-cap',
    title: 'information_of_classes_dual_degree_and_transferring',
  },
  { path: 'xueba_guide.exam', iconName: 'book', title: 'information_of_exams_and_scholarships' },
  {
    path: 'graduation_guide.graduate',
    iconName: 'university',
    title: 'postgraduate_exams_and_recommendation',
    scenes: ['domestic_graduate'],
  },
  {
    path: 'graduation_guide.abroad',
    iconName: 'globe',
    title: 'oversea_gradaute_application',
    scenes: ['undergraduate_abroad', 'graduate_abroad'],
  },
];

/**
 * None of these has scenes, and simpleCampusService passes them on without looking at the user's
 * plans.
 */
const campusGuides: Guide[] = [
  { path: 'life_guide.basic', iconName: 'graduation-cap', title: 'information_of_food_accommodation_and_traffic' },
  { path: 'life_guide.service', iconName: 'book', title: 'information_of_medical_service_cleaning_and_shopping' },
  { path: 'life_guide.fun', iconName: 'university', title: 'information_of_sports_and_entertainment' },
];

/** The rankings of foreign institutes that have a badge. */
const badges = [
  { key: 'qs', imgSource: 'ic_qs' },
  { key: 'times', imgSource: 'ic_times' },
  { key: 'usnews', imgSource: 'ic_usnews_national' },
  { key: 'usnews_global', imgSource: 'ic_usnews' },
  { key: 'arwu', imgSource: 'ic_arwu' },
] as const;

/**
 * Name and description are read in Chinese whatever the current language is.
 */
class SchoolDepartment extends RecordModel {
  get name() {
    return this.text('name.cn');
  }
  get description() {
    return this.text('description.cn');
  }
  get type() {
    return this.text('type');
  }
}

class Laboratory extends RecordModel {
  get name() {
    return this.text('name');
  }
  get url() {
    return this.text('url');
  }
}

class SummaryItem extends RecordModel {
  get key() {
    return this.text('key');
  }
  get title() {
    return this.text('title');
  }
  get icon() {
    return this.text('icon');
  }
  get content_html() {
    return this.text('content_html');
  }
}

/** A university, a high school or a company; `kind` tells which. */
export class Institute extends RecordModel {
  get docId() {
    return this.text('id');
  }
  get slug() {
    return this.text('slug');
  }
  get kind() {
    return this.text('kind?');
  }
  /** It stands for none. */
  get isEmpty() {
    return this.slug === 'empty';
  }
  get isChineseInstitute() {
    // The bare name refers to the function of the module, not to this getter, so this doesn't call
    // itself.
    return isChineseInstitute(this.slug);
  }

  /**
   * The plain name comes before the localized name in the other language. In English, with only a
   * Chinese localized name and the plain name 'JLU', the result is 'JLU'; the Chinese name would
   * be used only if the plain one were empty too.
   */
  get name() {
    return (
      this.localized('wikipedia?.localized_name') ||
      this.text('name?') ||
      this.inEitherLanguage('wikipedia?.localized_name')
    );
  }
  /** In the other language. */
  get translatedName() {
    // Falls back to the plain name, so it can equal `name`, as when the record has no localized
    // names.
    return this.text(`wikipedia?.localized_name.${I18n.otherAbridgeCode}`) || this.text('name?');
  }
  get cnName() {
    return this.text('wikipedia.localized_name.cn');
  }
  get enName() {
    return this.text('wikipedia.localized_name.en');
  }
  get instituteDescription() {
    return this.inEitherLanguage('wikipedia.localized_description');
  }
  /** Its page on the web site. */
  get url() {
    // The host is joined without a separator, so the setting has to end with a slash.
    return `${settings.siteHost}institute-cn/${encodeURIComponent(this.slug)}/`;
  }
  /** An address, or the name of the picture for institutes without one. */
  get logoUrl() {
    return storageUrl(this.text('logo_url')) || 'institute_default';
  }
  get coverUrl() {
    return storageUrl(this.text('cover_url?'));
  }
  get companyLogoUrl() {
    // An empty slug is passed on as it is, which avoids building a path that ends in
    // 'company/logo/'.
    return storedPngUrl(this.slug && `company/logo/${this.slug}`);
  }

  get country() {
    return this.text('country');
  }
  get country_data() {
    return this.text('country_data');
  }
  get regionName() {
    return getRegionNameByCountry(this.country);
  }
  get state() {
    return this.text('state');
  }
  get state_en() {
    return this.text('state_en');
  }
  /** The region, then the state in the current language; as far as they are known. */
  get regionAndState() {
    // Unknown parts are dropped, so the list has zero to two entries and a state may come first.
    return [this.regionName, I18n.isChinese ? this.state : this.state_en].filter(Boolean);
  }
  /** In one line. Of institutes in China the city says more than the country. */
  get placeName() {
    // Only the state switches with the language here; the city and the country are each read from
    // a single field.
    const parts = [
      I18n.isChinese ? this.state : this.state_en,
      this.isChineseInstitute ? this.city_data : this.country_data,
    ];
    return parts.filter(Boolean).join(', ');
  }
  get city() {
    return this.text('city');
  }
  get city_data() {
    return this.text('city_data');
  }
  get location() {
    return this.text('info.location');
  }
  get gpsLat() {
    // A missing position gives undefined and not 0, so callers can tell that there is none. The
    // longitude works in the same way.
    return this.number('info.gps.lat') || undefined;
  }
  get gpsLon() {
    return this.number('info.gps.lon') || undefined;
  }

  get basicInformation() {
    // The owner leads and each known kind follows with its own dash. Owner 'A', level 'B' and type
    // 'C' without a degree give 'A-B-C'.
    const { belong_to, degree, level, type } = this.china;
    const kinds = [degree, level, type].filter(Boolean).map(kind => `-${kind}`);
    return {
      typeOfCampus: belong_to + kinds.join(''),
      homepageUrl: this.homepageUrl,
      address: this.info.address,
      email: this.info.email,
      history: this.history,
    };
  }
  get homepageUrl() {
    return this.text('wikipedia.homepage_url');
  }
  get history() {
    return this.text('info.history');
  }
  get alumni() {
    return this.text('info.alums');
  }
  get campus() {
    return this.text('info.campus');
  }
  get sports() {
    return this.text('info.sports');
  }
  get facts() {
    return this.text('info.facts');
  }
  get publicOrPrivate() {
    return this.word('info.public_or_private', { private: 'institute_private', public: 'institute_public' });
  }
  get campusSetting() {
    // The service's words are also the message keys, so each maps to itself. `as const` keeps them
    // as literals, which `word` needs for its type. The name hides the imported settings inside
    // this getter.
    const settings = { urban: 'urban', suburban: 'suburban', rural: 'rural', collegetown: 'collegetown' } as const;
    return this.word('info.campus_setting', settings);
  }
  get summaryItems() {
    return this.many('summary_items', () => SummaryItem);
  }
  /**
   * A property in spite of its name, so it is read without parentheses.
   */
  get getSchoolAndDepartments() {
    return this.many('info.school_and_departments', () => SchoolDepartment);
  }

  get numAcademicianFellow() {
    return this.student.num_china_academy_of_science_fellow;
  }
  get numPhdProgram() {
    return this.student.num_phd_programs;
  }
  get numPhdSubProgram() {
    return this.number('student.num_phd_programs_sub');
  }
  get numMasterProgram() {
    return this.student.num_master_programs;
  }
  get numMasterSubProgram() {
    return this.number('student.num_master_programs_sub');
  }
  get numInternationalStudent() {
    return this.student.num_international_undergraduate;
  }
  get numUndergraduateStudent() {
    return this.student.num_undergrad;
  }
  get numGradStudent() {
    return this.student.num_grad;
  }
  get numForeignStudent() {
    return this.student.num_foreign;
  }
  get percentFemale() {
    // In whole percent, unlike the fractions in studentDiversity: '0.485' in the record reads as
    // 49. A recorded 0 reads as 50.
    return this.student.women_percentage;
  }
  get outOfStatePercentage() {
    return this.student.out_of_state_percentage;
  }
  /** The shares of students by origin; none when nothing is known. */
  get studentDiversity() {
    const { asian, black, hispanic, white, others } = I18n.t;
    const share = (origin: string) => this.number(`student.diversity.${origin}`);
    const slices = [
      { title: asian, value: share('asian'), color: '#24a8ff' },
      { title: black, value: share('black'), color: '#6a74ce' },
      { title: hispanic, value: share('hispanic'), color: '#626c91' },
      { title: white, value: share('white'), color: '#72c3f9' },
    ].filter(({ value }) => value > 0);
    // Without this, an institute with no figures would get a single slice of 100 percent for
    // others.
    if (!slices.length) return [];
    // What the known origins leave over goes to others: 0.5 and 0.2 leave 0.3. The small threshold
    // absorbs rounding, since 0.6, 0.3 and 0.1 don't add up to exactly 1 in floating point. Shares
    // that exceed 1 add no slice.
    const rest = 1 - slices.reduce((sum, { value }) => sum + value, 0);
    return rest > 0.0001 ? [...slices, { title: others, value: rest, color: '#7ed321' }] : slices;
  }
  get acceptedPercentage() {
    return this.number('undergraduate.transfer.accepted_percentage');
  }
  get totalStudents() {
    return this.number('info.total_students');
  }
  get totalCrime() {
    return this.number('info.total_crime');
  }
  get crimeRate() {
    // With no students known this stops at 0 and doesn't divide. Otherwise it is a fraction,
    // crimes per student.
    return this.totalStudents && this.totalCrime / this.totalStudents;
  }
  get fiveYearSalary() {
    return this.whole('career.five_year_salary');
  }
  get careerPositions() {
    return this.texts('career.positions');
  }
  get jobLocations() {
    // Sorted by key as text, not by the value shown, so '10' would come before '2'. The keys are a
    // fresh array, so sorting in place leaves the record alone.
    return this.keysOf('career.job_location')
      .sort()
      .map(place => this.text(`career.job_location.${place}`));
  }

  /** About those who teach. */
  get faculty() {
    return this.text('academics.teacher');
  }
  get specialDisciplines() {
    return this.disciplines('national_special_disciplines');
  }
  get keyDisciplines() {
    return this.disciplines(
      'national_key_disciplines',
      'national_key_cultivated_disciplines',
      'provincial_key_disciplines',
    );
  }
  get keyLabsAndResearchCenters() {
    // Each key serves as the path below academics and identifies its group in the result, which
    // follows this order.
    const kinds = [
      'national_labs',
      'national_key_labs',
      'national_engineering_labs',
      'national_engineering_research_center',
      'national_engineering_and_technical_research_center',
      'education_department_key_lab',
      'education_department_arts_and_social_science_research_base',
    ] as const;
    // Kinds for which the record holds nothing are left out altogether, so a caller gets no entry
    // for them.
    return kinds
      .filter(key => this.value(`academics.${key}`))
      .map(key => ({ key, values: this.many(`academics.${key}`, () => Laboratory) }));
  }

  get simpleCampusService() {
    return this.guides(campusGuides);
  }
  get campusMap() {
    return this.text('campus.map_url');
  }
  get hospitalPhone() {
    return this.text('campus.security.hospital_phone');
  }
  get servicePhone() {
    return this.text('campus.security.service_phone');
  }
  /** The id of the thread that holds the rules of admission. */
  get gaokaoInfoConstitution() {
    return this.text('thread_tag.institute_resource.gaokao_info.constitution.id');
  }
  get gaokaoPhoneNumber() {
    return this.gaokao.admission_office_phone;
  }
  get gaokaoAddress() {
    return this.gaokao.admission_office_address;
  }
  get gaokaoWebsite() {
    return this.gaokao.admission_office_website;
  }

  /** Its places in all rankings that have it, with the ids of its neighbours there. */
  get rankings() {
    // The key names of ranking_links decide which rankings there are. Places count from 1, so an
    // index of 0 means that there is none, and the entry is dropped.
    return this.keysOf('ranking_links')
      .map(key => ({
        key,
        index: this.number(`ranking_links.${key}.number`),
        next: this.text(`ranking_links.${key}.next_doc_id`),
        previous: this.text(`ranking_links.${key}.prev_doc_id`),
      }))
      .filter(({ index }) => index > 0);
  }
  get foreignInstituteRanking() {
    // Reads ranking_links, whereas getRankingIndexForKey reads `ranking`; a rank found only in the
    // latter gives no badge. The order is that of the badges table.
    return badges
      .map(badge => ({ ...badge, value: this.number(`ranking_links.${badge.key}.number`) }))
      .filter(({ value }) => value);
  }
  /** The ten majors in which it ranks best: first those ranked in the world, then those that only the service ranks. */
  get fosRankings() {
    // The keys are those of the fields of study. A field that is null or has no ranking reads as
    // rank 0 throughout.
    const majors = this.keysOf('field_of_study').map(key => {
      const rank = (ranking: string) => this.number(`field_of_study.${key}.ranking.${ranking}`);
      return { key, quorvan: rank('quorvan'), cn: rank('cn'), global: rank('global'), iconUrl: fieldIconUrl(key) };
    });
    // Lower ranks are better, so the unranked zeros have to go before sorting or they would come
    // first. The filter also makes a copy, which keeps the sort from reordering `majors`.
    const best = (ranking: 'global' | 'quorvan') =>
      majors.filter(major => major[ranking]).sort((a, b) => a[ranking] - b[ranking]);
    // A major with both ranks stays in the first group only, or it would appear twice. With 3
    // majors ranked in the world and 12 ranked by the service alone, the result is those 3 and the
    // best 7 of the 12.
    return [...best('global'), ...best('quorvan').filter(major => !major.global)].slice(0, 10);
  }
  /** Its place in the statistic for which it was fetched. */
  get stat_ranking() {
    return this.number('stat_ranking');
  }

  get programs() {
    return this.many('programs.items', () => Program);
  }
  get opportunities() {
    return this.many('opportunities.items', () => Program);
  }
  get discussions() {
    return this.many('threads.items', () => Thread);
  }
  get cases() {
    return this.many('cases.items', () => CaseStudy);
  }
  get offers() {
    return this.many('offers.items', () => Offer);
  }
  /** Of the latest year. */
  get graduation() {
    // Undefined when there are no entries; of two entries for the same year, the first is taken.
    // InstituteGraduations and this class import each other, and passing the class in a function
    // delays its use until the getter runs.
    return latest(this.many('graduations', () => InstituteGraduations));
  }
  get undergrad_program() {
    return this.part('undergrad_program', () => Program);
  }
  get goAbroadInfo() {
    // Another view of the data below undergrad_program, read straight from this record and not
    // through Program.
    return this.part('undergrad_program.info', () => GoAbroadInfo);
  }

  /**
   * A section that the record lacks still gives a model whose figures read as 0, so getters above
   * can chain through it without a check. The same holds for the sections below.
   */
  get student() {
    return this.part('student', () => InstituteStudentSection);
  }
  get stat() {
    return this.part('stat', () => InstituteStatSection);
  }
  get undergraduate() {
    return this.part('undergraduate', () => InstituteUndergraduateSection);
  }
  get instituteCampus() {
    return this.part('campus', () => InstituteCampusSection);
  }
  get academics() {
    return this.part('academics', () => InstituteAcademicsSection);
  }
  get china() {
    return this.part('china', () => InstituteChinaSection);
  }
  get admission() {
    return this.part('admission', () => InstituteAdmissionSection);
  }
  get finance() {
    return this.part('finance', () => InstituteFinanceSection);
  }
  get info() {
    return this.part('info', () => InstituteInfoSection);
  }
  get gaokao() {
    return this.part('gaokao', () => InstituteGaokaoSection);
  }

  getAcademicResources(scene: Scene | undefined) {
    // Guides without scenes pass for everyone. While the scene is undefined, they are the only
    // ones that do.
    return this.guides(academicGuides.filter(({ scenes }) => !scenes || (scene && scenes.includes(scene))));
  }

  /** Its rank, or else that of its field of study; 0 without one. */
  getRankingIndexForKey(rankingKey: string, fosKey?: string) {
    const rank = this.number(`ranking?.${rankingKey}`);
    // The institute's own rank wins even when a field is given. With a qs rank of 0 and 7 for law,
    // asking for 'qs' and 'law' gives 7, and asking for 'qs' alone gives 0.
    return rank || !fosKey ? rank : this.number(`field_of_study.${fosKey}.ranking.${rankingKey}`);
  }

  /**
   * Joins a table of guides with the threads that the record names. A guide without a thread id is
   * dropped, since there would be nothing to open; the rest keep the order of the table.
   */
  private guides(guides: Guide[]) {
    return guides
      .map(({ path, iconName, title }) => ({
        id: this.text(`thread_tag.institute_resource.${path}.id`),
        iconName,
        localizedTitle: I18n.t[title],
      }))
      .filter(({ id }) => id);
  }

  /**
   * Each key is both the path below academics and, by its type, a message key, so callers can use
   * it for a title. Groups come in the order of the arguments, without those that the record
   * lacks.
   */
  private disciplines<K extends MessageKey>(...keys: K[]) {
    return keys
      .filter(key => this.value(`academics.${key}`))
      .map(key => ({ key, values: this.texts(`academics.${key}`) }));
  }

  private keysOf(path: string) {
    // A missing or null path gives an empty list, where Object.keys alone would throw. Keys that
    // look like whole numbers come first in ascending order, the others as the record has them.
    return Object.keys((this.value(path) as Raw | null | undefined) ?? {});
  }

  /** The text for one of the words that the service uses; empty for any other. */
  private word(path: string, words: Record<string, MessageKey>) {
    // The type doesn't show it, but a word outside the table gives undefined here, which the next
    // line turns into an empty text.
    const key = words[this.text(path)];
    return key ? I18n.t[key] : '';
  }
}
