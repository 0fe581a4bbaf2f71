import { makeAutoObservable, runInAction } from 'mobx';
import { Querier } from '#/core/Querier';
import { storedJSON } from '#/core/stored';
import type { Scene } from '#/core/UserState';
import { getToolbox } from '#/data/configuration/queries';
import { getTool, getToolboxKeys, type Tool } from '#/data/configuration/tools';
import { I18n, type MessageKey } from '#/i18n/I18n';

interface Group {
  key: string;
  name: MessageKey;
  tools: string;
  /** For those who plan a master's degree or a PhD abroad. */
  graduateTools: string;
}

const groups: Group[] = [
  {
    key: 'information',
    name: 'toolbox_information',
    tools: 'institute_global fos_list career_list ranking_list institute_cn_benke institute_cn_zhuanke high_school',
    graduateTools:
      'institute_global fos_list course_list career_list ranking_list institute_cn_benke institute_cn_zhuanke',
  },
  {
    key: 'application',
    name: 'toolbox_program',
    tools: 'program_global_benke cases offers tutorial tag_liuxue qualified_exam',
    graduateTools: 'program_global phd_open_position cases offers tutorial tag_liuxue qualified_exam',
  },
  {
    key: 'background_improvement',
    name: 'toolbox_background_improvement',
    tools: 'lecture research_internship camp competition volunteer summer_school activity',
    graduateTools:
      'lecture research_internship company_internship competition conference summer_school volunteer activity',
  },
  {
    key: 'diagnostic_planning',
    name: 'toolbox_diagnosis_planning',
    tools: 'assessment_benke_liuxue',
    graduateTools: 'assessment_shuo_liuxue assessment_bo_liuxue qv_gps select_school_program',
  },
];

/** The tools for the user's plan: all of them in groups, those opened last, and those that the service recommends. */
export class ToolBoxStore {
  scene: Scene | undefined = undefined;
  /** Until the tools opened last and the recommended ones have come for the first time. */
  loading = true;

  /** For each plan the tools opened last, the newest first. */
  private readonly recentKeys = new Map<Scene, string[]>();
  private readonly reads = new Map<Scene, Promise<void>>();
  private readonly recommendations = new Querier(getToolbox);

  constructor() {
    // Texts follow the language, which is not observable.
    const texts = { groups: false, recent: false, recommendedTools: false } as const;
    makeAutoObservable<this, 'reads' | 'recommendations'>(
      this,
      { ...texts, reads: false, recommendations: false },
      { autoBind: true },
    );
  }

  get groups() {
    const isGraduate = this.scene === 'graduate_abroad';
    return groups.map(({ key, name, tools, graduateTools }) => ({
      key,
      name: I18n.t[name],
      tools: getToolboxKeys((isGraduate ? graduateTools : tools).split(' '), this.scene),
    }));
  }
  get recent(): Tool[] {
    return this.scene ? getToolboxKeys(this.recentKeys.get(this.scene) ?? [], this.scene) : [];
  }
  /** Each with a few words of the service. */
  get recommendedTools() {
    return (this.recommendations.value ?? []).flatMap(({ name, content }) => {
      const tool = getTool(name, this.scene);
      return tool ? { tool, content } : [];
    });
  }

  /** For each change of the user's plan, and whenever a page that shows tools is opened. */
  async init(scene: Scene | undefined) {
    const { recommendations } = this;
    this.scene = scene;
    const recommending = recommendations.reload({ scenario: scene });
    if (scene) await this.readRecent(scene);
    await recommending;
    runInAction(() => {
      if (recommendations.result.status !== 'loading') this.loading = false;
    });
  }

  async onPressTool({ key }: Tool) {
    const { scene } = this;
    if (!scene) return;
    this.keep(scene, [key, ...(this.recentKeys.get(scene) ?? [])]);
    await this.readRecent(scene);
    await storedJSON(scene).write(this.recentKeys.get(scene));
  }

  private readRecent(scene: Scene) {
    const reading =
      this.reads.get(scene) ??
      storedJSON<string[]>(scene)
        .read()
        .then(keys => {
          // What the user has opened meanwhile comes first.
          this.keep(scene, [...(this.recentKeys.get(scene) ?? []), ...(Array.isArray(keys) ? keys : [])]);
        });
    this.reads.set(scene, reading);
    return reading;
  }

  private keep(scene: Scene, keys: string[]) {
    this.recentKeys.set(scene, [...new Set(keys)].slice(0, 5));
  }
}
