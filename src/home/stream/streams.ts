import type { AppState } from '#/app/AppState';
import type { UserState } from '#/core/UserState';
import type { ListKind, SlotItem } from '#/data/configuration/HomeConfigs';
import type { HomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import { allCards, type Cards, programCards } from './cards';
import { getFirstPrograms, getPrograms, programKinds, SIZE } from './programs';
import { homeStreamHistoryQuery, homeStreamRefreshQuery } from './queries';
import { isPlaced } from './rows';
import type { Source } from './Stream';

interface Reader {
  appState: AppState;
  store: HomeRecommendationStore;
}

type Requests = (setting: StreamSetting, reader: Reader) => Omit<Source, 'slots'>;

/** All in which one stream differs from another. */
export interface StreamSetting {
  list: ListKind;
  /** Kinds of items that the service is asked for. */
  kinds: readonly string[];
  /** Kinds of slots between them. */
  slots: readonly SlotItem['kind'][];
  /** For whom an advertisement is, by its `entry`; others are for everybody. */
  audiences: Record<string, ((user: UserState) => boolean) | undefined>;
  cards: Cards;
  requests: Requests;
  /** What the service calls the page on which the stream stands. */
  page?: string;
  /** The service hears which items are opened. */
  isReported?: true;
  hasFilters?: true;
  /** The hot spot only takes its place. */
  hidesHotSpot?: true;
}

/** New items come for the user, older ones behind the last one. */
const personal: Requests = ({ list, kinds, page }, { appState, store }) => {
  const ask = () => {
    const { userState, accountInfo } = appState;
    const institute = accountInfo?.account.institute;
    const institute_slug = list === 'default' ? '' : (institute?.slug ?? '');
    return {
      scenario: userState.scene,
      institute_slug,
      lat: institute?.gpsLat,
      lon: institute?.gpsLon,
      labels: {
        default: [`page:${page}`],
        kanban: [`page:${page}`, `institute_slug:${institute_slug}`],
        tongcheng: [`page:${page}`, `institute_slug:${institute_slug}`, 'tongcheng'],
      }[list],
      options: { withFields: !userState.isShuoBoLiuXue },
    };
  };
  const unplaced = (items: Awaited<ReturnType<Source['newest']>>) => {
    const slots = store.configs.slots('default');
    return items.filter(item => !isPlaced(item, slots));
  };
  return {
    async newest() {
      const { options, labels, ...user } = ask();
      const scene = list === 'default' ? [`scenario:${user.scenario ?? ''}`] : [];
      return unplaced(
        await homeStreamRefreshQuery({ count: SIZE, kinds, ...user, labels: [...labels, ...scene] }, options),
      );
    },
    async next(last) {
      const { options, labels } = ask();
      return unplaced(
        await homeStreamHistoryQuery({ kinds, last_id: last?.id, last_kind: last?.kind, labels }, options),
      );
    },
  };
};

/** What passes the user's filters, page by page. */
const filtered: Requests = (_, { store }) => {
  const { filters } = store;
  /** With which the list began. */
  let { params } = filters;
  return {
    isCounted: true,
    async newest(isStart) {
      if (!isStart) return getPrograms(params);
      const first = store.programs ?? getFirstPrograms(filters);
      store.programs = undefined;
      const items = await first;
      params = filters.params;
      return items;
    },
    next: (_, pages) => getPrograms(params, pages),
  };
};

const isFreshman = ({ stage, grade }: UserState) => stage === 'undergraduate' && grade === 'freshman';

const community: StreamSetting = {
  list: 'default',
  page: 'qa',
  kinds: ['feed', 'smq', 'topic'],
  slots: ['recommended_thread', 'recommended_answer'],
  audiences: {
    '2019_freshmen_activity': isFreshman,
    '2019_highschool_activity': ({ isGuoNeiShengXue, grade }) => isGuoNeiShengXue && grade === 'junior',
  },
  cards: allCards,
  requests: personal,
  isReported: true,
};

/** About the user's own institute or city. */
const board = {
  ...community,
  kinds: ['program', 'opportunity', 'feed', 'news', 'institute', 'field_of_study'],
  slots: ['hot_spot', 'ad', 'recommended_opportunity', 'recommended_thread', 'recommended_answer'],
} satisfies StreamSetting;

export const streams = {
  /** Programmes and opportunities, on the home tab. */
  home: {
    list: 'default',
    kinds: programKinds,
    slots: ['hot_spot', 'ad', 'recommended_opportunity'],
    audiences: { '2019_freshmen_activity': isFreshman },
    cards: programCards,
    requests: filtered,
    hasFilters: true,
    hidesHotSpot: true,
  },
  community,
  kanban: { ...board, list: 'kanban', page: 'xiaonei_recommendation' },
  tongcheng: { ...board, list: 'tongcheng', page: 'tongcheng_recommendations' },
} satisfies Record<string, StreamSetting>;

/** The rows of one stream for the user of the moment. */
export const sourceOf = (setting: StreamSetting, reader: Reader): Source => ({
  ...setting.requests(setting, reader),
  slots: () =>
    reader.store.configs.slots(setting.list).filter(slot => {
      const audience = slot.kind === 'ad' && setting.audiences[slot.data.entry];
      return setting.slots.includes(slot.kind) && (!audience || audience(reader.appState.userState));
    }),
});
