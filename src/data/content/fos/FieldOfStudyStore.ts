import { makeAutoObservable, runInAction } from 'mobx';
import { logFailure } from '#/core/failures';
import type { FieldOfStudyBasicInfo } from './FieldOfStudyBasicInfo';
import { getMajors } from './majors';

/** All majors, for as long as the app runs. */
export class FieldOfStudyStore {
  /** Empty until they have arrived. */
  allFos: FieldOfStudyBasicInfo[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  async reload() {
    try {
      const majors = await getMajors();
      runInAction(() => (this.allFos = majors));
    } catch (error) {
      logFailure('get all fos error: ', error);
    }
  }

  /** In the current language; absent while the major is unknown. */
  getFosNameByKey(key: string) {
    return this.allFos.find(major => major.key === key)?.name;
  }
}
