/*
 * Shows one high school under two tabs, its record and its reviews, both fed by the same slug. The
 * record's tab loads the school and draws a plain frame until there is one, then hands over to a
 * page with a collapsing cover. Cards whose texts are missing are left out, and four links lead on
 * to further screens about the same school.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { InstituteHeader } from '#/cards/InstituteHeader';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { paragraphs } from '#/core/paragraphs';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { CollapsingPage } from '#/widgets/frame/CollapsingPage';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { TabbedPage, type TabbedPageProps } from '#/widgets/frame/TabbedPage';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { type FactOf, Facts, rows } from '#/widgets/lists/Facts';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { imageSource } from '#/widgets/pictures/imageSource';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { SchoolReviews } from '../reviews/SchoolReviews';
import type { HighSchool } from './HighSchool';
import { getHighSchool } from './queries';

/**
 * `defaultTab` is the key of a tab, "database" or "dianping"; `reviewsOf` passes the latter to
 * open a school at its reviews.
 */
interface Props extends Pick<TabbedPageProps, 'defaultTab'> {
  slug: string;
}

/** A high school: what is known of it, and what users think of it. */
export const HighSchoolPage = ({ slug = '', defaultTab }: Props) => (
  <TabbedPage
    defaultTab={defaultTab}
    tabs={() => [
      { key: 'database', title: 'dianping_database', icon: 'icon_institute_db', page: <Database slug={slug} /> },
      { key: 'dianping', title: 'diangping', icon: 'icon_database', page: <SchoolReviews slug={slug} /> },
    ]}
  />
);

/**
 * An observer, so that it draws again when an observable value it reads changes. It chooses
 * between two whole frames, because the loaded page brings its own bar and must not stand inside a
 * `NavigationView`.
 */
const Database = observer(({ slug }: { slug: string }) => {
  const school = useLoad(getHighSchool, { slug });
  // The view has no name until the school is there, so a slug that leads to nothing isn't reported
  // under one. The hook is called before the early return below, since hooks have to run in the
  // same order at every render.
  usePageView(school.value ? `highschool_${slug}` : undefined);
  // From here on no school is at hand, so the child of `Loaded` below has nothing to draw, and a
  // missing school gets the view for deleted content.
  if (school.value) return <Record school={school.value} />;
  return (
    <NavigationView>
      <Loaded from={school} missing={<DeletedContentView />}>
        {() => null}
      </Loaded>
    </NavigationView>
  );
});

/**
 * `as const` keeps the titles and route names as literal types, which lets the compiler check them
 * as message keys and routes. The two may differ in spelling, as "high_school_shizhi" and
 * "high_school_shizi" do. The route name is also the React key, so it must stay unique here.
 */
const entries = [
  { title: 'high_school_zhaosheng', icon: 'tag_graduate', routeName: 'high_school_zhaosheng' },
  { title: 'high_school_xiaoyou', icon: 'qa_institute_campus_info', routeName: 'high_school_person' },
  { title: 'high_school_shizhi', icon: 'qa_institute_first_week', routeName: 'high_school_shizi' },
  { title: 'high_school_xiaoyuan', icon: 'tag_abroad', routeName: 'high_school_life' },
] as const;

/**
 * Handed to the homepage's row below, which calls it with the address to open.
 */
const openSite = (uri: string) => NavigationService.navigate({ routeName: 'webview', params: { uri, session: true } });

/**
 * A row is a label, a source and its look. Type and level are read through getters because the
 * record holds codes for them; the other rows name a path in the record directly. Being a
 * function, it reads the labels anew at each render.
 */
const basics = (): FactOf<HighSchool>[] => [
  [`${I18n.t.high_school_type}：`, one => one.type, { icon: 'university' }],
  [`${I18n.t.high_school_features}：`, one => one.level, { icon: 'tag' }],
  [`${I18n.t.high_school_address}：`, 'info.address', { icon: 'map-marker' }],
  [`${I18n.t.high_school_homepage}：`, 'official_website', { icon: 'home', onPress: openSite }],
  [`${I18n.t.high_school_email}：`, 'info.email', { icon: 'envelope-o' }],
  [`${I18n.t.high_school_phone}：`, 'info.phone', { icon: 'phone' }],
];

/**
 * Cards that join several facts are all or nothing: with a founding year and a motto but no
 * history, the whole card on history and culture is absent. The description stands alone and needs
 * only its own text.
 */
function Record({ school }: { school: HighSchool }) {
  // The slug given to the four links is the record's own, not the one the page was opened with. An
  // empty `coverUrl` gives way to a bundled placeholder through `||`; `??` would let the empty
  // text pass.
  const { slug, name, url, coverUrl, instituteDescription, foundingYear, motto, history } = school;
  // Both numbers are needed for their card. They are tested as texts, so "0" counts as given and
  // only an empty one hides the card.
  const { students, internationalStudents } = school;
  const { t } = I18n;
  return (
    <CollapsingPage
      title={name}
      coverHeight={106}
      right={isCollapsed => (
        <ShareItem
          icon="share-square-o"
          tintColor={isCollapsed ? undefined : '#fff'}
          content={{ title: name, text: instituteDescription, link: url }}
        />
      )}
    >
      <View style={styles.cover}>
        <Image source={imageSource(coverUrl || 'highschoolzhanwei')} style={styles.picture} />
        <InstituteHeader institute={school} style={styles.names} textStyle={styles.white} />
      </View>
      <View style={styles.entries}>
        {entries.map(({ title, icon, routeName }) => (
          <QvTouchableOpacity
            key={routeName}
            accessibilityRole="link"
            onPress={() => NavigationService.navigate({ routeName, params: { slug } })}
            style={styles.entry}
          >
            <Image source={picture(icon)} />
            <Text style={styles.label}>{t[title]}</Text>
          </QvTouchableOpacity>
        ))}
      </View>
      {instituteDescription !== '' && (
        <TitledCard title={t.chinese_institute_get_to_knew_description}>
          <ExpandableText content={paragraphs(instituteDescription)} />
        </TitledCard>
      )}
      <TitledCard title={t.basic_information}>
        <Facts rows={rows(school, basics())} look="icon" />
      </TitledCard>
      {[foundingYear, motto, history].every(Boolean) && (
        <TitledCard title={t.high_school_history_culture}>
          <Titled title={t.high_school_create_time}>{foundingYear}</Titled>
          <Titled title={t.high_school_motto}>{motto}</Titled>
          <Text style={styles.title}>{t.high_school_histoty}</Text>
          <ExpandableText content={paragraphs(history)} />
        </TitledCard>
      )}
      {[students, internationalStudents].every(Boolean) && (
        <TitledCard title={t.high_school_student_info}>
          <Facts
            look="tile"
            rows={[
              { label: t.high_school_student_number, value: students },
              { label: t.high_school_international_student, value: internationalStudents },
            ]}
          />
        </TitledCard>
      )}
    </CollapsingPage>
  );
}

/**
 * A fragment, so the two texts become direct children of the card and take its layout without a
 * wrapper between. `children` is a plain string, so nested elements don't fit here.
 */
const Titled = ({ title, children }: { title: string; children: string }) => (
  <>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.text}>{children}</Text>
  </>
);

/**
 * The cover grows with the status bar: a bar of 44 makes it 194 high. The picture is taken out of
 * the flow and fills it, and the header, drawn after it, lies over its lower edge on a
 * half-transparent ground. The links share the width equally through `flex: 1`, whatever the
 * length of their labels.
 */
const styles = StyleSheet.create({
  cover: { height: 150 + STATUSBAR_HEIGHT, justifyContent: 'flex-end' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  names: { paddingHorizontal: pageEdge, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  white: { color: '#fff' },
  entries: { flexDirection: 'row', marginBottom: 10, paddingVertical: 15, backgroundColor: '#fff' },
  entry: { flex: 1, alignItems: 'center', gap: 8, paddingHorizontal: 2 },
  label: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },
  title: { ...texts.text, marginBottom: 4, fontWeight: 'bold', color: Colors.text_lv2 },
  text: { ...texts.text, marginBottom: 12 },
});
