/*
 * Turns the guides nested in a tag's record into titled lists of links, or into the threads
 * themselves. Most getters just name a section and its keys, separated by spaces; `guide` adds the
 * title and `links` builds the entries, dropping those without a thread id. The freshman guide
 * takes its own route, because its texts have another prefix and its pictures come from tables
 * here. Nothing is cached in this class: each access reads the record and the current language
 * again.
 */
import { storageUrl } from '#/core/siteAddresses';
import { I18n, type Messages, message } from '#/i18n/I18n';
import { Tag } from './Tag';
import { Thread } from './Thread';

/** A link to the thread `lid`. */
interface GuideLink {
  key: string;
  lid: string;
  /** An address or the name of a picture. */
  img: string;
  /**
   * In the language of the user, while `cnTip` stays Chinese whatever that language is.
   */
  tip: string;
  cnTip: string;
}

export interface GuideLinkGroup {
  title: string;
  data: GuideLink[];
}

/**
 * The keys also decide which links `freshmanGuideIds` looks for and in which order, so a key
 * missing here never reaches `newFreshmanGuideIds` either.
 */
const freshmanPictures: Record<string, string> = {
  preparation: 'qa_institute_preparation',
  school_opening: 'qa_institute_school_opening',
  arrival: 'qa_institute_school_opening',
  first_week: 'qa_institute_first_week',
  campus_info: 'qa_institute_campus_info',
  new_life: 'qa_institute_campus_info',
};

/** What an institute's page shows of the freshman guide, in this order. */
const chineseFreshmen = {
  campus_info: 'institute_guide_airplane',
  first_week: 'institute_guide_shield',
  preparation: 'institute_guide_book',
  school_opening: 'institute_guide_flag',
};
const foreignFreshmen = {
  arrival: 'institute_guide_airplane',
  first_week: 'institute_guide_shield',
  new_life: 'institute_guide_flag',
  preparation: 'institute_guide_book',
};

/** A tag with the guides that the service's editors have put together for it. */
export class TagResource extends Tag {
  /**
   * The order of the keys is the order of the links; the last argument is the title for a section
   * that has no name.
   */
  get gaokaoIds() {
    return this.guide('field_of_study.resource.gaokao', 'major_rank baokao career_preview', I18n.t.tagfos_ncee_guide);
  }
  get newbieGuideIds() {
    const links = 'major_intro match_or_not interesting_news misunderstand';
    return this.guide('field_of_study.resource.newbie_guide', links, I18n.t.tagfos_newbies_guide);
  }
  /**
   * For `research` the picture and both texts are replaced, even where the service sent its own.
   * The other links pass through unchanged.
   */
  get expertDevIds() {
    const section = 'field_of_study.resource.expert_develop';
    const { title, data } = this.guide(section, 'basic_work research skill resource', I18n.t.tagfos_expert_develop);
    const research = { img: 'tag_fos_research', tip: I18n.t.tag_research, cnTip: I18n.tcn.tag_research };
    return { title, data: data.map(link => (link.key === 'research' ? { ...link, ...research } : link)) };
  }
  get careerChoiceIds() {
    const links = 'job_hunting oversea_study graduate_study';
    return this.guide('field_of_study.resource.career_choice', links, I18n.t.tagfos_career_choice);
  }

  get xuebaGuideIds() {
    const title = I18n.t.tag_institute_academic_development;
    return this.guide('institute.resource.xueba_guide', 'course planning exam research', title);
  }
  get graduationGuideIds() {
    const links = 'graduate job abroad entrepreneurship';
    return this.guide('institute.resource.graduation_guide', links, I18n.t.tag_institute_future_plan);
  }
  get lifeGuideIds() {
    return this.guide('institute.resource.life_guide', 'basic service social fun', I18n.t.tag_institute_campus_life);
  }

  /**
   * The gaokao guides from here to `gaokaoQueryIds` pass no title of their own, so a section
   * without a name gets an empty one.
   */
  get gaokaoAfterwardIds() {
    const links = 'gaokao_entrance gaokao_other_selection gaokao_reread gaokao_transfer';
    return this.guide('gaokao.resource.gaokao_afterward', links);
  }
  get gaokaoApplyIds() {
    const links = 'gaokao_adjust gaokao_institute gaokao_major gaokao_other_apply';
    return this.guide('gaokao.resource.gaokao_apply', links);
  }
  get gaokaoPreparationIds() {
    const links = 'gaokao_guideline gaokao_intro gaokao_prepare gaokao_strategy';
    return this.guide('gaokao.resource.gaokao_preparation', links);
  }
  get gaokaoQueryIds() {
    return this.guide('gaokao.resource.gaokao_query', 'gaokao_category gaokao_grade gaokao_rank gaokao_verify');
  }

  /**
   * `links` has already filled in a picture such as `tag_arrival`; `img` stands after the spread
   * so that the freshman picture wins.
   */
  get freshmanGuideIds(): GuideLinkGroup {
    const section = 'institute.resource.freshman_guide';
    const data = this.links(section, Object.keys(freshmanPictures), 'regular_tip_').map(link => ({
      ...link,
      img: this.text(`${section}.${link.key}.icon_url`) || freshmanPictures[link.key]!,
    }));
    return { title: this.localized(`${section}.name`) || I18n.t.tag_institute_freshman_guide, data };
  }
  /**
   * Walks the table rather than the links, so the table sets the order and leaves out what it does
   * not list. With `arrival` and `preparation` in the record, a Chinese reader's list holds just
   * `preparation`. The table's pictures replace those of the service.
   */
  newFreshmanGuideIds(isChinese: boolean): GuideLinkGroup {
    const { title, data } = this.freshmanGuideIds;
    const places = Object.entries(isChinese ? chineseFreshmen : foreignFreshmen);
    return {
      title,
      data: places.flatMap(([key, img]) => data.filter(link => link.key === key).map(link => ({ ...link, img }))),
    };
  }

  /**
   * Unlike the `...Ids` getters, this and the three below give the thread models held in the
   * record, without titles or pictures.
   */
  get careerChoiceThread() {
    return this.threads('career_choice', 'graduate_study job_hunting oversea_study');
  }
  get expertDevelopThread() {
    return this.threads('expert_develop', 'basic_work research resource skill');
  }
  get gaokaoThread() {
    return this.threads('gaokao', 'baokao career_preview major_rank');
  }
  get newbieGuideThread() {
    const links = 'after_graduation how_to_study interesting_news major_intro match_or_not misunderstand';
    return this.threads('newbie_guide', links);
  }

  /**
   * A section that is absent gives an empty title too, even if the caller passed one, so no
   * heading is left above an empty list.
   */
  private guide(section: string, links: string, title = ''): GuideLinkGroup {
    if (!this.value(section)) return { title: '', data: [] };
    return { title: this.localized(`${section}.name`) || title, data: this.links(section, links.split(' '), 'tag_') };
  }

  /**
   * Keeps the order of `keys`. The filter on `lid` comes last and removes keys that the record
   * lacks, since their id reads as empty. A text missing from the record is looked up by `prefix`
   * and key, and becomes empty if there is none.
   */
  private links(section: string, keys: string[], prefix: 'tag_' | 'regular_tip_'): GuideLink[] {
    const text = (key: string, table: Messages) => message(prefix, key, table) ?? '';
    return keys
      .map(key => ({
        key,
        lid: this.text(`${section}.${key}.id`),
        img: storageUrl(this.text(`${section}.${key}.icon_url`)) || `tag_${key}`,
        tip: this.localized(`${section}.${key}.name`) || text(key, I18n.t),
        cnTip: this.text(`${section}.${key}.name.cn`) || text(key, I18n.tcn),
      }))
      .filter(link => link.lid);
  }

  /**
   * A key without a thread adds an empty array, which `flatMap` removes, so the result has no
   * gaps.
   */
  private threads(section: string, links: string) {
    const path = `field_of_study.resource.${section}`;
    return links.split(' ').flatMap(key => this.one(`${path}.${key}.thread`, () => Thread) ?? []);
  }
}
