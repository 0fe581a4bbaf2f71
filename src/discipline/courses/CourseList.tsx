/*
 * Shows the list of courses under tabs, one for all courses and one for each discipline. The
 * majors are loaded first, and the tabs are drawn from them. Every tab holds the same kind of
 * paged list with a chooser as its header: in the first tab it leads to a discipline, in the
 * others it picks the major whose courses are requested. The open tab is state of the tabs'
 * component, while the chosen major belongs to each discipline's own tab.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, type Ref, useCallback, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { Course } from '#/data/content/Course';
import type { FieldOfStudyBasicInfo } from '#/data/content/fos/FieldOfStudyBasicInfo';
import { type FosCategoryKey, fosCategoryKeys, getCategories } from '#/data/content/fos/majors';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { SearchItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { BaseFlatList, type BaseFlatListRef } from '#/widgets/lists/BaseFlatList';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { PagedTabView } from '#/widgets/tabs/PagedTabView';
import { categoryColors, disciplineName } from '../majors/categories';
import { CourseItem } from './CourseItem';
import { searchCourseCore } from './queries';

/**
 * What the loaded value is once it is there: the lists of majors by discipline.
 */
type Majors = NonNullable<Awaited<ReturnType<typeof getCategories>>>;

interface Props {
  /** The major whose courses show at first. */
  defaultFosKey?: string;
}

/** The courses of all disciplines, and of each one by its majors. */
export function CourseList({ defaultFosKey }: Props) {
  const majors = useLoad(getCategories);
  return (
    <NavigationView
      title={I18n.t.list_of_courses}
      right={<SearchItem label={I18n.t.search_courses_you_are_interested_in} to={{ routeName: 'course_search' }} />}
      options={{ shadow: false }}
    >
      <Loaded from={majors}>{all => <CourseTabs majors={all} defaultFosKey={defaultFosKey} />}</Loaded>
    </NavigationView>
  );
}

const report = (label: string) => Analytics.sendGAIEvent('operation', 'change_tab', `course_discipline_${label}`);

type TabKey = 'all' | FosCategoryKey;

function CourseTabs({ majors, defaultFosKey }: Props & { majors: Majors }) {
  // Finds the discipline that holds the default major and keeps the answer of the first drawing.
  // An unknown or absent key matches none, and the page starts with all courses.
  const [first] = useState(() => fosCategoryKeys.find(key => majors[key].some(major => major.key === defaultFosKey)));
  const [tab, setTab] = useState<TabKey>(first ?? 'all');
  // A plain object that outlives redraws and is changed in place; filling it draws nothing.
  const lists = useRef<Partial<Record<TabKey, BaseFlatListRef<Course> | null>>>({}).current;
  // Makes a new function at each drawing, so React clears the entry with null and sets it again. A
  // list that is unmounted leaves null behind, which is why the scrolling below uses optional
  // chaining.
  const listRef = (key: TabKey) => (list: BaseFlatListRef<Course> | null) => {
    lists[key] = list;
  };

  const tell = (key: TabKey) => report(key === 'all' ? I18n.tcn.all : I18n.t[`fos_category_${key}`]);
  // Reads the tab that is open when the screen gains focus, without making the tab a dependency.
  // The focus callback therefore stays the same and doesn't run again when the tab changes; change
  // reports that itself.
  const tellTab = useEffectEvent(() => tell(tab));
  useFocusEffect(useCallback(() => tellTab(), []));
  usePageView('course_list');

  function change(key: TabKey) {
    // Choosing the open tab again only scrolls its list to the top, with no report.
    if (key === tab) return lists[key]?.scrollToTop();
    setTab(key);
    tell(key);
  }
  return (
    <CustomScrollableTabView
      initialPage={tab}
      page={tab}
      onChangeTab={(_, key) => change(key as TabKey)}
      scrollWithoutAnimation
      tabBarActiveTextStyle={{ color: Colors.themeRed }}
      tabs={[
        {
          key: 'all',
          title: I18n.t.all,
          render: () => (
            <Courses ref={listRef('all')}>
              <Categories onPress={setTab} />
            </Courses>
          ),
        },
        ...fosCategoryKeys.map(key => ({
          key,
          title: I18n.t[`fos_category_${key}`],
          // Only the discipline found above gets the default major; the others start with their
          // own first one.
          render: () => (
            <CategoryCourses
              ref={listRef(key)}
              category={key}
              majors={majors[key]}
              defaultMajor={key === first ? defaultFosKey : undefined}
            />
          ),
        })),
      ]}
    />
  );
}

interface CoursesProps {
  /** All courses without it. */
  major?: string;
  /** What chooses among them. */
  children: ReactNode;
  /**
   * An ordinary prop handed through to the list, so that the tabs can scroll it.
   */
  ref: Ref<BaseFlatListRef<Course>>;
}

/**
 * The request takes a list of majors, or null for no restriction. The chooser is the list's
 * header, so it scrolls away with the courses, and slugs serve as keys and have to be unique.
 */
const Courses = ({ major, children, ref }: CoursesProps) => (
  <BaseFlatList
    ref={ref}
    request={searchCourseCore}
    variables={{ field_of_study_keys: major ? [major] : null }}
    keyExtractor={({ slug }) => slug}
    renderItem={({ item }) => <CourseItem course={item} />}
    ListHeaderComponent={<View style={styles.chooser}>{children}</View>}
  />
);

interface CategoryProps extends Pick<CoursesProps, 'ref'> {
  category: FosCategoryKey;
  majors: FieldOfStudyBasicInfo[];
  defaultMajor?: string;
}

/** The courses of one of a discipline's majors: the first, unless the user has chosen another one. */
function CategoryCourses({ category, majors, defaultMajor, ref }: CategoryProps) {
  const first = majors[0]?.key;
  // Chips are marked by this value alone, whereas the list below falls back to the first major
  // when it is undefined.
  const [chosen, choose] = useState(defaultMajor ?? first);
  function press({ key, name }: FieldOfStudyBasicInfo) {
    report(`${disciplineName(category, I18n.tcn)}_fos_${name}`);
    // Pressing the marked chip takes the choice back. With majors a, b and c and b chosen,
    // pressing b leaves no chip marked and the list shows the courses of a.
    choose(key === chosen ? undefined : key);
  }
  return (
    <Courses ref={ref} major={chosen ?? first}>
      <Majors majors={majors} color={categoryColors[category]} chosen={chosen} onPress={press} />
    </Courses>
  );
}

/**
 * Each entry is a quarter of the width, so four stand in a row. A tap opens the discipline's tab
 * and doesn't leave the screen.
 */
const Categories = ({ onPress }: { onPress: (key: FosCategoryKey) => void }) => (
  <View style={styles.grid}>
    {fosCategoryKeys.map(key => (
      <QvTouchableOpacity key={key} accessibilityRole="button" onPress={() => onPress(key)} style={styles.category}>
        <Image source={picture(key)} style={styles.categoryIcon} />
        <Text style={styles.categoryName} numberOfLines={2}>
          {I18n.t[`fos_category_${key}`]}
        </Text>
      </QvTouchableOpacity>
    ))}
  </View>
);

/** Chips a page, and a row. */
const PAGE = 6;
const ROW = 3;

interface MajorsProps {
  majors: FieldOfStudyBasicInfo[];
  color: string;
  chosen?: string;
  onPress: (major: FieldOfStudyBasicInfo) => void;
}

/**
 * Cuts the majors into pages of chips to swipe through. Eight majors make ceil(8 / 6) = 2 pages,
 * the first with six and the second with two; their order stays as given.
 */
function Majors({ majors, color, chosen, onPress }: MajorsProps) {
  const pages = Array.from({ length: Math.ceil(majors.length / PAGE) }, (_, page) =>
    majors.slice(page * PAGE, (page + 1) * PAGE),
  );
  // Counted on the first page, which is the fullest, so the height suits the others as well. Eight
  // majors give 6 / 3 = 2 lines, and two majors give one.
  const lines = Math.ceil(Math.min(majors.length, PAGE) / ROW);
  const isPaged = pages.length > 1;
  // The pages need a fixed height, worked out from the chips. Two lines with dots take 2 * (40 +
  // 12) + 12 + 20 = 136, and a single line without dots takes 52 + 12 = 64.
  return (
    <View style={{ height: lines * (CHIP + GAP) + GAP + (isPaged ? DOTS : 0) }}>
      <PagedTabView
        showTabBar={false}
        showDot={isPaged}
        dotControlPageEnable
        activeDotStyle={{ backgroundColor: color }}
        tabs={pages.map((page, index) => ({
          key: String(index),
          title: '',
          render: () => (
            <View style={styles.chips}>
              {page.map(major => {
                // With nothing chosen, no key matches and no chip is marked. The zero bottom
                // margin comes after the shared shadow style, so it wins over a margin set there.
                const isChosen = major.key === chosen;
                return (
                  <QvTouchableWithoutFeedback
                    key={major.key}
                    accessibilityRole="button"
                    accessibilityState={{ selected: isChosen }}
                    onPress={() => onPress(major)}
                  >
                    <View
                      style={[
                        styles.chip,
                        { borderColor: color },
                        isChosen && [sharedStyles.cardShadow, { backgroundColor: color, marginBottom: 0 }],
                      ]}
                    >
                      <Text style={[styles.chipText, { color: isChosen ? '#fff' : color }]} numberOfLines={1}>
                        {major.name}
                      </Text>
                    </View>
                  </QvTouchableWithoutFeedback>
                );
              })}
            </View>
          ),
        }))}
      />
    </View>
  );
}

const CHIP = 40;
/**
 * Stands between the chips and around them at top and bottom. The height above counts on both, so
 * the style has to keep using it for gap and padding alike.
 */
const GAP = 12;
/**
 * Room for the dots, added only when there is more than one page.
 */
const DOTS = 20;

/**
 * A chip's width leaves out the side paddings, 2 * 18, and two gaps, 2 * 12, which make 60. The
 * extra 0.1 keeps three chips just under the full width: on a screen of 375 they take 314.9 + 60 =
 * 374.9, so the third doesn't wrap. A change of GAP or of the padding has to be carried into that
 * number.
 */
const styles = StyleSheet.create({
  chooser: { borderBottomWidth: 10, borderColor: Colors.ground, backgroundColor: '#fff' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 8 },
  category: { width: '25%', alignItems: 'center', gap: 8, paddingVertical: 8 },
  categoryIcon: { width: 30, height: 30 },
  categoryName: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, padding: GAP, paddingHorizontal: 18 },
  chip: {
    // Three in a row.
    width: (screen.width - 60.1) / ROW,
    height: CHIP,
    paddingHorizontal: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  chipText: { ...texts.note, textAlign: 'center' },
});
