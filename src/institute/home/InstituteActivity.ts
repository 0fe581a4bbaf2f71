import { RecordModel } from '#/core/records';
import { Rating, Thread } from '#/data/community/Thread';
import { DynamicConfigCardsSlide } from '#/data/configuration/HomeConfigs';
import { Institute } from '#/data/content/institute/Institute';

/** What there is to do and to read around an institute, from all over one answer. */
export class InstituteActivity extends RecordModel {
  get slides() {
    return this.many('adspace.all_adspaceinfo.institute_home_app_abroad', () => DynamicConfigCardsSlide);
  }

  get rating() {
    return this.part('dianping.getRating', () => Rating);
  }
  get reviewCount() {
    return this.count('dianping.list');
  }

  /** Of the institute's tag. */
  get counts() {
    const of = (what: string) => this.number(`qa.tag_get.num_${what}`);
    return { threads: of('threads'), replies: of('replies'), participants: of('participants') };
  }
  /** Pinned ones may come on top of those asked for. */
  get threads() {
    return this.many('qa.search.items', () => Thread).slice(0, 5);
  }
  get hasVolunteers() {
    return this.many('volunteer.search.items', () => RecordModel).length > 0;
  }

  get opportunities() {
    return this.part('institute.getBySlug', () => Institute).programs;
  }
  get opportunityCount() {
    return this.count('program.search');
  }
  /** How many fields of study they are for. */
  get fieldCount() {
    return this.number('institute.getBySlug.opportunities_cover_fos');
  }
  get recommended() {
    return this.many('institute.recommend_institute.items', () => Institute);
  }

  // Of foreign institutes only.
  get undergraduates() {
    return this.number('institute.getBySlug.program_data.undergrad.acceptance_number');
  }
  /** From 0 to 5. */
  get selectivity() {
    return this.number('institute.getBySlug.program_data.undergrad.selectivity');
  }
  get programCounts() {
    return {
      undergraduate: this.count('institute.getBySlug.programsUndergrad'),
      graduate: this.count('institute.getBySlug.programMasterPhd'),
    };
  }
  get caseCount() {
    return this.count('kase.search');
  }
  get offerCount() {
    return this.count('offer.search');
  }

  private count(list: string) {
    return this.number(`${list}.page_info.count`);
  }
}
