import { makeAutoObservable, runInAction } from 'mobx';
import { gql } from './documents';
import { change } from './requests';
import { storedJSON, storedText } from './stored';

const scenes = [
  'college_entrance_examination',
  'undergraduate_abroad',
  'domestic_graduate',
  'graduate_abroad',
  'career',
] as const;

/** What the user plans next. */
export type Scene = (typeof scenes)[number];
export type Stage = 'high_school' | 'undergraduate' | 'postgraduate';
export type Grade = 'freshman' | 'sophomore' | 'junior' | 'senior';

export interface Position {
  stage?: Stage;
  grade?: Grade;
  scene?: Scene;
}

interface Account {
  isTrial: boolean;
  orientation_aim: string;
  orientation_degree: string;
  orientation_grade: string;
}

/** Pupils, as far as their plans go. */
export const isHighSchoolScene = (scene: Scene | undefined) =>
  scene === 'college_entrance_examination' || scene === 'undergraduate_abroad';

export const validateUserAim = (aim: unknown): aim is Scene => scenes.includes(aim as Scene);

/** Saves the status on the service. */
export const mutateUserState = change(
  'profile.set_user_orientation',
  gql<{ degree?: string; grade?: string; aim?: string }>`
    mutation ($degree: String, $grade: String, $aim: String) {
      profile { set_user_orientation(degree: $degree, grade: $grade, aim: $aim) { error_msg status sub_kind } }
    }
  `,
);

const storedStatus = storedJSON<Position>('UserState');
/** "first" while only a guest has told the status: the account that logs in next takes it over. */
export const positionTime = storedText('position_time');
/** The day on which the user changed the status, or was last reminded to. */
export const lastPositionChange = storedText('LAST_CHANGE_POSITION_TIME');

/** Guides that are shown until the user has seen them once. */
const guides = {
  showNewsCollectGuide: storedText('news_collect_guide'),
  showToolbox: storedText('toolbox_guide'),
  showQa: storedText('qa_guide'),
  showQv: storedText('qv_guide'),
};
type GuideFlag = keyof typeof guides;

/** The user's status: aim, stage and grade. Much of the app adapts to it. */
export class UserState {
  scene: Scene | undefined = undefined;
  stage: Stage | undefined = undefined;
  grade: Grade | undefined = undefined;
  isTrial: boolean | undefined = undefined;

  /** Not set, and the guide hidden, until the device's store has answered. */
  showNewsCollectGuide: boolean | undefined = undefined;
  showToolbox: boolean | undefined = undefined;
  showQa: boolean | undefined = undefined;
  showQv: boolean | undefined = undefined;

  private readonly loaded: Promise<void>;

  constructor() {
    makeAutoObservable<this, 'loaded'>(this, { loaded: false });
    this.loaded = storedStatus.read().then(stored =>
      runInAction(() => {
        if (!stored) return;
        // Older apps have left gaps in it.
        this.scene ??= stored.scene || 'undergraduate_abroad';
        this.stage ??= stored.stage || 'high_school';
        this.grade ??= stored.grade || 'freshman';
      }),
    );
    for (const flag of Object.keys(guides) as GuideFlag[]) {
      guides[flag].read().then(text => runInAction(() => (this[flag] ??= text !== 'show')));
    }
  }

  get isGuoNeiShengXue() {
    return this.scene === 'college_entrance_examination';
  }
  get isBenKeLiuXue() {
    return this.scene === 'undergraduate_abroad';
  }
  get isGuoNeiDuYan() {
    return this.scene === 'domestic_graduate';
  }
  get isShuoBoLiuXue() {
    return this.scene === 'graduate_abroad';
  }
  get isJiuYeChuangYe() {
    return this.scene === 'career';
  }
  get isAbroadStudy() {
    return this.isBenKeLiuXue || this.isShuoBoLiuXue;
  }

  /** The status, once the device's copy has been read; nothing while the user has not chosen an aim. */
  async getUserState(): Promise<Position | undefined> {
    await this.loaded;
    const { stage, grade, scene } = this;
    return scene && { stage, grade, scene };
  }

  setNewsCollectGuide = () => this.dismiss('showNewsCollectGuide');
  setShowToolbox = () => this.dismiss('showToolbox');
  setQa = () => this.dismiss('showQa');
  setQv = () => this.dismiss('showQv');

  private dismiss(flag: GuideFlag) {
    if (this[flag] !== false) guides[flag].write('show');
    this[flag] = false;
  }

  /** Takes over what is given and keeps the rest, also on the device: for the next start, and for a guest after a log-out. */
  async setPosition({ stage, grade, scene }: { [Key in keyof Position]?: string | null }) {
    if (stage) this.stage = stage as Stage;
    if (grade) this.grade = grade as Grade;
    if (scene) this.scene = scene as Scene;
    const position = await this.getUserState();
    if (position) await storedStatus.write(position);
  }

  /** An account that has told its status brings it along; to any other the phone's applies. */
  setAccount({ isTrial, orientation_aim, orientation_degree, orientation_grade }: Account) {
    this.isTrial = isTrial;
    if (!validateUserAim(orientation_aim)) return;
    // From now on the status on this phone is this account's, and not for the next one to take over.
    if (!isTrial) positionTime.write('not-first');
    this.setPosition({ stage: orientation_degree, grade: orientation_grade, scene: orientation_aim });
  }
}
