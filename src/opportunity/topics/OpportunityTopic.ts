import { type Raw, RecordModel } from '#/core/records';
import { Thread } from '#/data/community/Thread';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { Tutorial } from '#/data/content/cases/Tutorial';
import { Institute } from '#/data/content/institute/Institute';
import { Program } from '#/data/content/program/Program';

/** The lists of a topic's record, and the kind of what they hold. */
const lists = {
  advertisements: 'ad',
  institutes: 'institute',
  kases: 'kase',
  opportunities: 'program',
  threads: 'thread',
  tutorials: 'tutorial',
} as const;

type TopicKind = (typeof lists)[keyof typeof lists];

/** One place on the page of a topic. The getter of its kind has what it shows. */
export class TopicEntry extends RecordModel {
  constructor(
    dict: Raw,
    readonly kind: TopicKind,
  ) {
    super(dict);
  }

  get id() {
    return this.kind === 'ad' ? this.advertisement.img_url : this.text('id');
  }
  get title() {
    return this.text('title?');
  }
  /** From 1; 0 stands for none. */
  get position() {
    return this.number('position');
  }

  /** A picture, and the address to which it leads. */
  get advertisement() {
    return { img_url: this.text('img_url'), url: this.text('url') };
  }
  get institute() {
    return this.part('institute', () => Institute);
  }
  get kase() {
    return this.part('kase', () => CaseStudy);
  }
  get opportunity() {
    return this.part('opportunity', () => Program);
  }
  get thread() {
    return this.part('thread', () => Thread);
  }
  get tutorial() {
    return this.part('tutorial', () => Tutorial);
  }

  /** What it is on a checklist; the other kinds can't be put there. */
  get source_kind() {
    return this.kind === 'kase' || this.kind === 'program' || this.kind === 'tutorial' ? this.kind : undefined;
  }
  get source_title() {
    const titles = {
      kase: () => this.kase.title,
      program: () => this.opportunity.name,
      tutorial: () => this.tutorial.title,
    };
    return this.source_kind && titles[this.source_kind]();
  }
}

/** A page that the service's editors have put together around one theme. */
export class OpportunityTopic extends RecordModel {
  get slug() {
    return this.text('slug');
  }
  get title() {
    return this.text('title');
  }
  get img_url() {
    return this.text('img_url');
  }
  /** All entries in their order, those without a position last. */
  get topics() {
    const place = ({ position }: TopicEntry) => position || Number.MAX_SAFE_INTEGER;
    return Object.entries(lists)
      .flatMap(([list, kind]) => this.many(list, () => TopicEntry, kind))
      .sort((a, b) => place(a) - place(b));
  }
}
