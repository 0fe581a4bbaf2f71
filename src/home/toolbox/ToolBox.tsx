/*
 * Shows the tools for the user's plan, either as a tab of the hub or as a screen of its own.
 * `toolBoxStore` supplies the recent, recommended and grouped tools once `init` has been called
 * with the user's scene, and a spinner stands in while it loads. The groups become the sections of
 * a `ScrollableTabList`, with the recent and recommended tools in the header that scrolls away
 * above the tabs. A press on a tool, wherever it stands, goes to the one handler from
 * `useToolPress`, whose `busy` puts an overlay over the page.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ToolCell } from '#/cards/ToolCell';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { isHighSchoolScene, type Scene } from '#/core/UserState';
import { useAppState } from '#/core/useAppState';
import { useRefreshOnFocus } from '#/core/useLoad';
import type { Tool } from '#/data/configuration/tools';
import { I18n, localized } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { BackItem } from '#/widgets/frame/barItems';
import { GuideMask } from '#/widgets/frame/GuideMask';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Spinner } from '#/widgets/frame/Spinner';
import { Strip } from '#/widgets/frame/Strip';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { ScrollableTabList } from './ScrollableTabList';
import type { ToolBoxStore } from './ToolBoxStore';
import { useToolPress } from './useToolPress';

interface Props {
  /** Whether the hub shows the page; nothing where it is a screen of its own. */
  isSelected?: boolean;
  /** The group that another page has asked for. */
  part?: number;
}

/** All that the app offers for the user's plan, in groups under what was used last and what others use. */
export const ToolBox = observer(({ isSelected, part }: Props) => {
  // These stores are read during rendering, which is how `observer` learns what to render again
  // for.
  const { userState, toolBoxStore, c2cGaokaoState } = useAppState();
  const { scene, showToolbox, setShowToolbox } = userState;
  const { loading, recent, recommendedTools, groups } = toolBoxStore;
  const { press, busy } = useToolPress();
  const { t } = I18n;
  // Compared with `false` on purpose: a screen of its own has `undefined` here and must count as
  // visible.
  const isHidden = isSelected === false;

  // Behind another tab nothing is initialised. `isHidden` is among the dependencies, so a scene
  // that changed in the meantime is picked up when the tab is next selected, and each return to
  // the tab calls `init` again.
  useEffect(() => {
    if (!isHidden) toolBoxStore.init(scene);
  }, [toolBoxStore, scene, isHidden]);
  useRefreshOnFocus(c2cGaokaoState.own);

  // Until there is a profile both flags are undefined, and no tool is marked.
  const { has_unread, has_applying_unread } = c2cGaokaoState.profile ?? {};
  // Unread applying messages don't count in a high school scene: with `has_applying_unread` alone,
  // such a user sees no mark and others do. `has_unread` counts for everyone.
  const hasNews = has_unread || (has_applying_unread && !isHighSchoolScene(scene));
  // Shared by the cells of the recent tools and of the groups.
  const cell = { press, hasNews };

  // `part` is an index into `groups`, so it depends on their order. The list isn't mounted while
  // the store loads; it gets `part` when it appears and goes there once its sections are measured.
  // Heights are stored by group key, so the keys must differ from each other and from `header`.
  // The back button depends on `isSelected` being undefined, not merely false, as a hidden tab has
  // nothing to go back to.
  return (
    <NavigationView title={t.toolbox_name} left={isSelected === undefined && <BackItem />}>
      {loading ? (
        <Spinner />
      ) : (
        <ScrollableTabList
          page={part}
          header={
            <>
              <View style={styles.recent}>
                <Text style={styles.title}>{t.toolbox_recently_used}</Text>
                {recent.length ? (
                  <Strip>
                    {recent.map(tool => (
                      <Cell key={tool.key} {...cell} tool={tool} width={quarter - 10} lines={1} />
                    ))}
                  </Strip>
                ) : (
                  <Text style={styles.none}>{t.toolbox_no_recently}</Text>
                )}
              </View>
              {recommendedTools.length > 0 && <Recommended tools={recommendedTools} press={press} scene={scene} />}
            </>
          }
          sections={groups.map(({ key, name, tools }) => ({
            key,
            title: name,
            content: (
              <>
                <View style={styles.heading}>
                  <View style={styles.mark} />
                  <Text style={styles.name}>{name}</Text>
                </View>
                <View style={styles.tools}>
                  {tools.map(tool => (
                    <Cell key={tool.key} {...cell} tool={tool} width={quarter} lines={2} />
                  ))}
                </View>
              </>
            ),
          }))}
        />
      )}
      <GuideMask
        // It points at the tab bar.
        show={showToolbox && isSelected}
        img="toolbox_modal"
        left={0.3}
        title={t.toolbox_modal_title}
        content={t.toolbox_modal_content}
        button={t.modal_close}
        callback={setShowToolbox}
      />
      <LoadingOverlay visible={busy} />
    </NavigationView>
  );
});

type Press = (tool: Tool) => void;

/** A tool that tells of unread messages. */
const Cell = ({
  tool,
  width,
  lines,
  press,
  hasNews,
}: {
  tool: Tool;
  width: number;
  /**
   * One line among the recent tools, two in the groups.
   */
  lines: number;
  press: Press;
  /**
   * Passed to each cell, but it marks only the tool with the key `c2c_gaokao`.
   */
  hasNews?: boolean;
}) => (
  <ToolCell
    tool={tool}
    lines={lines}
    hasNews={tool.key === 'c2c_gaokao' && hasNews}
    onPress={() => press(tool)}
    style={{ width }}
  />
);

/** For some plans the app has words of its own. */
const descriptions: Record<string, { cn: string; en: string }> = {
  lecture_graduate_abroad: { cn: '全球精彩讲座', en: 'World-Class Sessions' },
  phd_open_position_graduate_abroad: { cn: '教授发布信息', en: 'Professor-Led Announcements' },
  cases_graduate_abroad: { cn: '海外升学经验', en: 'Proven Application Successes' },
  lecture_undergraduate_abroad: { cn: '全球精彩讲座', en: 'World-Class Sessions' },
  institute_global_undergraduate_abroad: { cn: '了解海外院校', en: 'Explore Overseas Institutions' },
  cases_undergraduate_abroad: { cn: '海外升学经验', en: 'Proven Application Successes' },
};

/**
 * The description is looked up by tool and scene together: `cases` for `undergraduate_abroad`
 * finds `cases_undergraduate_abroad` and shows the app's own words. Other pairs fall back to the
 * `content` that came with the recommendation.
 */
const Recommended = ({
  tools,
  press,
  scene,
}: {
  tools: ToolBoxStore['recommendedTools'];
  press: Press;
  /**
   * Without a scene the lookup key ends in `_undefined`, which has no entry, so the fallback
   * applies.
   */
  scene: Scene | undefined;
}) => (
  <OnPicture name="qa_topic_selection_bg" style={styles.recommended}>
    <Text style={styles.title}>{I18n.t.toolbox_tool_recommendation}</Text>
    <Strip contentContainerStyle={styles.cards}>
      {tools.map(({ tool, content }) => (
        <QvTouchableOpacity key={tool.key} accessibilityRole="button" style={styles.card} onPress={() => press(tool)}>
          <Image source={picture(tool.icon)} style={styles.round} />
          <View style={styles.words}>
            <Text numberOfLines={1} style={styles.strong}>
              {tool.name}
            </Text>
            <Text numberOfLines={2} style={styles.description}>
              {localized(descriptions[`${tool.key}_${scene}`]) || content}
            </Text>
          </View>
        </QvTouchableOpacity>
      ))}
    </Strip>
  </OnPicture>
);

/**
 * Computed once, when the module loads, so a later change of the screen's width has no effect on
 * it. On a screen 400 wide a cell in a group is 100 wide and a recent one 90.
 */
const quarter = screen.width / 4;

/**
 * `tools` has no horizontal padding because four cells of a quarter each fill the whole width, and
 * any padding would push the fourth to the next row. In a card, the picture, the gap and the
 * padding leave 158 - 32 - 8 - 16 = 102 for the words; longer text is cut off by its
 * `numberOfLines`.
 */
const styles = StyleSheet.create({
  recent: { marginBottom: 8, paddingVertical: 12, backgroundColor: '#fff' },
  title: { ...texts.sectionTitle, marginHorizontal: 12 },
  none: { ...texts.text, marginTop: 12, marginHorizontal: 12, color: Colors.text_lv3 },
  recommended: { width: '100%', paddingTop: 12, paddingBottom: 19, gap: 12 },
  cards: { gap: 8, paddingHorizontal: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: 158,
    minHeight: 60,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: Colors.ground,
  },
  round: { width: 32, height: 32, borderRadius: 16 },
  words: { flex: 1 },
  strong: { ...texts.note, fontWeight: 'bold', color: Colors.text_lv1 },
  description: texts.note,
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 16, paddingHorizontal: 12 },
  mark: { width: 3, height: 12, backgroundColor: Colors.themeRed },
  name: texts.pageTitle,
  tools: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 16 },
});
