/*
 * Reads a step-by-step guide from its raw record. Summary and tips are single sections, while the
 * steps are sections with a title added. The slug is the root of the guide's identity: the id is
 * built from it and the address from the id, so a guide without a slug has neither. The cover
 * picture is borrowed from the steps.
 */
import { RecordModel } from '#/core/records';
import { settings } from '#/core/settings';
import { ChecklistItem } from '#/data/content/program/ChecklistItem';

/** A text with a picture; `plain` is what readers see. */
class TutorialSection extends RecordModel {
  get plain() {
    return this.text('plain');
  }
  get content() {
    return this.text('content');
  }
  get image_url() {
    return this.text('image_url');
  }
}

class TutorialStep extends TutorialSection {
  get title() {
    return this.text('title');
  }
}

class TutorialChecklistItem extends RecordModel {
  get title() {
    return this.text('title');
  }
}

/** A guide that leads step by step to a goal. */
export class Tutorial extends ChecklistItem {
  get slug() {
    return this.text('slug');
  }
  /**
   * The slug "visa" gives "tutorial:visa"; an empty slug gives an empty id rather than a bare
   * "tutorial:".
   */
  get id() {
    return this.slug && `tutorial:${this.slug}`;
  }
  /**
   * The path holds the whole id, prefix included, not just the slug.
   */
  get url() {
    return this.id && `${settings.siteHost}tutorial-cn/${this.id}/`;
  }
  get title() {
    return this.text('title');
  }
  get category_key() {
    return this.text('category_key');
  }
  get sorting_score() {
    return this.number('sorting_score');
  }
  get last_verified_date() {
    return this.text('last_verified_date');
  }
  get summary() {
    return this.part('summary', () => TutorialSection);
  }
  get steps() {
    return this.many('steps', () => TutorialStep);
  }
  get tips() {
    return this.part('tips', () => TutorialSection);
  }
  get checklist() {
    return this.many('checklist', () => TutorialChecklistItem);
  }
  get raw_content() {
    return this.text('raw_content');
  }
  /**
   * The picture of the first step that has one, or an empty string when none does.
   */
  get imageUrl() {
    return this.steps.map(step => step.image_url).find(Boolean) ?? '';
  }
}

export class TutorialCategory extends RecordModel {
  get key() {
    return this.text('key');
  }
  get title() {
    return this.inEitherLanguage('title');
  }
  get description() {
    return this.localized('description');
  }
}
