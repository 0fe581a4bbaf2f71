/*
 * Gives typed access to a record of checklist statistics. Each getter hands a field name to a
 * reader inherited from RecordModel, and a nested record is wrapped in the class that its getter
 * names. One starts at ChecklistStatistics, goes on to its tabs, and from each tab to two sets of
 * figures and two series of days.
 */
import { RecordModel } from '#/core/records';

class Day extends RecordModel {
  get day() {
    return this.text('day');
  }
  get num() {
    return this.number('num');
  }
}

/** One user's days, beside what all users do on average. */
class DailyCountSeries extends RecordModel {
  get average() {
    return this.number('average');
  }
  get user() {
    // The class stands inside a function, so its name is looked up only when that function is
    // called.
    return this.many('user', () => Day);
  }
}

/**
 * What a tab and both sets of figures nested in it have in common.
 */
class Figures extends RecordModel {
  get score() {
    return this.number('score');
  }
  get rank() {
    return this.number('rank');
  }
}

class Execution extends Figures {
  /** 1 is all. */
  get completeness() {
    return this.number('completeness');
  }
  get done() {
    return this.number('done');
  }
  get proceeding() {
    return this.number('proceeding');
  }
}

class Motivation extends Figures {
  get total_added() {
    return this.number('total_added');
  }
  get explored() {
    return this.number('explored');
  }
  get from_package() {
    return this.number('from_package');
  }
}

/** How the user gets on with the checklists of one kind. */
export class StatisticsTab extends Figures {
  get name() {
    return this.text('name');
  }
  get doing() {
    return this.number('doing');
  }
  get done() {
    return this.number('done');
  }
  get overdue() {
    return this.number('overdue');
  }
  get execution() {
    return this.part('execution', () => Execution);
  }
  get motivation() {
    return this.part('motivation', () => Motivation);
  }
  /**
   * Shares the prefix `last_seven_days` with `finished`, so a change of that key has to be made in
   * both.
   */
  get added() {
    return this.part('last_seven_days.added', () => DailyCountSeries);
  }
  get finished() {
    return this.part('last_seven_days.finished', () => DailyCountSeries);
  }
}

export class ChecklistStatistics extends RecordModel {
  get tab() {
    return this.many('tab', () => StatisticsTab);
  }
}
