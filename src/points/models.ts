/*
 * Wraps the raw records of the points store in classes whose getters read one value at a time
 * through the helpers of RecordModel. The classes keep no state of their own, so pages and checks
 * work from the record alone. Some getters derive their value, such as whether a gift is closed or
 * the signed amount of a ledger entry, and others wrap a nested record in a class of its own.
 */
import { RecordModel } from '#/core/records';
import { Profile } from '#/data/community/Profile';

/** Something that points buy. */
export class Gift extends RecordModel {
  get id() {
    return this.text('id');
  }
  get name() {
    return this.text('name');
  }
  get pictures() {
    return this.texts('pictures');
  }
  get points() {
    return this.number('points');
  }
  get isForMembers() {
    return this.text('target_user') === 'tvj';
  }
  /** What is left; below 0 where nobody counts. */
  get stock() {
    // The fallback of -1 keeps an uncounted gift apart from one with 0 left, which counts as sold
    // out.
    return this.number('remaining_quantity', -1);
  }
  /** Why it can't be had, in the words of the pill beside its price and of its button. */
  get closed() {
    // Being off the shelves goes before being sold out, so a gift that is both reads 已下架.
    if (this.text('status') === 'not_on_shelves') return { pill: '已下架', button: '礼品已下架' };
    // Only exactly 0 closes the gift: 3 and the uncounted -1 both give undefined, which callers
    // take as available.
    return this.stock === 0 ? { pill: '已抢光', button: '礼品已抢光' } : undefined;
  }
  get introduction() {
    return this.text('introduction');
  }
  get redemption_process() {
    return this.text('redemption_process');
  }
  get contact() {
    return this.text('contact');
  }
}

/** Points earned or spent. */
export class LedgerEntry extends RecordModel {
  get created() {
    return this.text('created');
  }
  get source() {
    return this.text('source');
  }
  get amount() {
    // Gives text for display, not a number. An add of 15 reads +15, and with any other action 60
    // reads -60.
    return `${this.text('action') === 'add' ? '+' : '-'}${this.number('points')}`;
  }
}

/**
 * Not exported, as it is reached through the receiving_information of an Order.
 */
class Receiver extends RecordModel {
  get name() {
    return this.text('name');
  }
  get phone() {
    return this.text('phone');
  }
  get weixin() {
    return this.text('weixin');
  }
  get address() {
    return this.text('address');
  }
  get description() {
    return this.text('description');
  }
}

/** A gift that the user has exchanged points for. */
export class Order extends RecordModel {
  get id() {
    return this.text('id');
  }
  get status() {
    return this.text('status');
  }
  get commodity_id() {
    return this.text('commodity_id');
  }
  get name() {
    // The dotted path reaches into the gift's data nested within the order.
    return this.text('commodity_info.name');
  }
  get points() {
    return this.number('commodity_info.points');
  }
  get created() {
    return this.text('created');
  }
  get receiving_information() {
    return this.part('receiving_information', () => Receiver);
  }
}

export class Invitee extends RecordModel {
  get id() {
    return this.text('invitee_id');
  }
  get name() {
    return this.text('invitee_user.user.name');
  }
  get invite_time() {
    return this.text('invite_time');
  }
}

/** A task of the campus community, with its reward. */
export class Mission extends RecordModel {
  get id() {
    return this.text('id');
  }
  get title() {
    return this.text('title');
  }
  get points() {
    // Text here, unlike the numeric points of Gift and Member, so it can't go into sums or
    // comparisons as it is.
    return this.text('points');
  }
  get pictures() {
    return this.texts('pictures');
  }
  get receive_deadline() {
    return this.text('receive_deadline');
  }
  get complete_deadline() {
    return this.text('complete_deadline');
  }
  get introduction() {
    return this.text('introduction');
  }
  get has_received() {
    return this.flag('has_received');
  }
  get status() {
    return this.text('status');
  }
}

export type RecordStatus = 'received' | 'awarded' | 'overdue';

/** A mission that the user has taken. */
export class MissionRecord extends RecordModel {
  get id() {
    return this.text('id');
  }
  get mission() {
    return this.part('mission', () => Mission);
  }
  get status() {
    // The cast informs the compiler only; at run time the text isn't compared with the names in
    // RecordStatus.
    return this.text('status') as RecordStatus;
  }
  get created() {
    return this.text('created');
  }
  get reward_time() {
    return this.text('reward_time');
  }
}

export class Notice extends RecordModel {
  get id() {
    return this.text('id');
  }
  get title() {
    return this.text('title');
  }
  get created() {
    return this.text('created');
  }
  get body() {
    return this.text('body');
  }
}

/** Somebody of the campus community. */
export class Member extends RecordModel {
  get points() {
    return this.number('points');
  }
  get profile() {
    return this.part('profile', () => Profile);
  }
}
