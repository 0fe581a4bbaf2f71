import { RecordModel } from '#/core/records';
import { I18n } from '#/i18n/I18n';
import { Profile } from './Profile';
import { Thread } from './Thread';

/** What a tag is about. */
export type TagKind = 'institute' | 'field_of_study' | 'gaokao' | 'other';

/** One who knows much about a tag. */
export class TagExpert extends RecordModel {
  get profile() {
    return this.part('user.profile', () => Profile);
  }
  get name() {
    return this.profile.userName || I18n.t.guest;
  }
  /** HTML. */
  get intro() {
    return this.text('intro_html_short');
  }
  /** How many answers they gave under the tag. */
  get repliedCount() {
    return this.number('count');
  }
}

/** A topic under which threads stand. */
export class Tag extends RecordModel {
  get key() {
    return this.text('key');
  }
  get name() {
    return this.localized('name') || this.text('key?');
  }
  get cnName() {
    return this.text('name.cn');
  }
  /** What the service files threads under, whatever the user reads. */
  get word() {
    return this.cnName || this.text('key?');
  }
  get logoUrl() {
    return this.text('logo_url', 'qa_tag_default');
  }
  get hasLogo() {
    return this.text('logo_url') !== '';
  }
  get kind(): TagKind {
    const kinds = ['institute', 'field_of_study', 'gaokao'] as const;
    return kinds.find(kind => this.text(`${kind}.key`)) ?? 'other';
  }
  get instituteSlug() {
    return this.text('institute.key');
  }
  get followed() {
    return this.flag('is_followed_2');
  }

  get intro_thread() {
    return this.part('intro_thread', () => Thread);
  }
  get hasIntroThread() {
    return Boolean(this.value('intro_thread'));
  }
  /** Only tags that have been introduced are offered. */
  get canBeFollowed() {
    return this.hasIntroThread;
  }
  get description() {
    return this.intro_thread.content.first_paragraph;
  }

  get numParticipants() {
    return this.number('num_participants');
  }
  get numParticipantsDisplay() {
    const number = this.numParticipants;
    const { num_of_participants, num_of_ten_thousand_participants } = I18n.t;
    if (number < 10_000) return I18n.formatString(num_of_participants, number);
    const tenThousands = (number / 10_000).toFixed(number % 10_000 ? 1 : 0);
    return I18n.formatString(num_of_ten_thousand_participants, tenThousands);
  }
  get num_threads() {
    return this.number('num_threads');
  }
  get activityRank() {
    return this.number('activity_rank');
  }

  /** The keys of tags whose threads belong here too. */
  get recommendedTags() {
    return this.texts('recommended_tags');
  }
  get relatedTags() {
    return this.many('related.tags', () => Tag);
  }
  /** Those who answer most. */
  get unauthenUsers() {
    return this.experts('related.replied_users');
  }
  /** Those whom the service has chosen. */
  get authenUsers() {
    return this.experts('related.selected_gurus');
  }

  private experts(path: string) {
    return this.many(path, () => TagExpert).filter(expert => expert.dict.user);
  }
}

/** A group of tags, such as all institutes of China. */
export class TagKindGroup extends RecordModel {
  get key() {
    return this.text('key');
  }
  get name() {
    return this.localized('name');
  }
  /** By these its tags are searched. */
  get labels() {
    return this.many('labels', () => Labels).flatMap(group => group.labels);
  }
}

class Labels extends RecordModel {
  get labels() {
    return this.texts('labels');
  }
}
