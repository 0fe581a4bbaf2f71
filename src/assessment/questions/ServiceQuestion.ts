import { RecordModel } from '#/core/records';
import type { Question } from './QuestionView';

/** Its options have the places of the answers as keys, in whatever order they show. */
export class ServiceQuestion extends RecordModel implements Question<number> {
  readonly options = this.inOrder(this.texts('choices').map((title, key) => ({ key, title })));

  get key() {
    return this.text('key');
  }
  get title() {
    return this.text('title');
  }

  private inOrder<T>(options: T[]): T[] {
    if (!this.flag('random?')) return options;
    return options
      .map(option => ({ option, place: Math.random() }))
      .sort((a, b) => a.place - b.place)
      .map(({ option }) => option);
  }
}
