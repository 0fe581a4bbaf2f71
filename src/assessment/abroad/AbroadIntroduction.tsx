/*
 * Introduces the test for choosing schools abroad, for one of three kinds of degree, and starts a
 * run of it. The kind from the route picks the texts, the name of the page view and the button for
 * switching from `degrees`. Starting opens the run's first page with a new `resultStore`, which
 * travels on as a route parameter. Switching between master and doctorate replaces this screen, so
 * the back button doesn't lead through the kinds seen before.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import { picture } from '#/images/picture';
import { BackItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ShareAssessment } from '../frame/ShareAssessment';
import { type AbroadKind, kindKey } from './run';

/**
 * `other` holds the kind to switch to and the button's text. Undergraduates have none, so their
 * page shows no such button.
 */
const degrees: Record<AbroadKind, { title: string; edition: string; other?: [AbroadKind, string]; view: string }> = {
  undergraduate: { title: '本科留学申请选校测评', edition: '美国版', view: 'usbachelor_start' },
  master: {
    title: '硕士留学申请选校测评',
    edition: '（美国版）',
    other: ['phd', '切换至博士版'],
    view: 'usmaster_start',
  },
  phd: {
    title: '博士留学申请选校测评',
    edition: '（美国版）',
    other: ['master', '切换至硕士版'],
    view: 'usphd_start',
  },
};

const paragraphs = [
  'Quorvane汇集了海量的院校项目与录取案例，并为申请者提供选校、规划和问答等工具，是一站式的在线留学申请平台。',
  '三分钟时间完成涵盖6大领域，约40大热门专业，1000+所北美高校的深度测评。大数据告诉你，你能飞多高。',
];

/**
 * The kind is a route parameter and may be any text, so the component checks it before use.
 */
interface Props {
  kind: string;
  enableBack?: boolean;
}

/** The first screen of the choice of schools abroad. */
export function AbroadIntroduction({ kind: asked, enableBack = true }: Props) {
  // An unknown or absent kind becomes `master`. `hasOwn` looks at the table's own keys, so a text
  // such as `toString`, which each object inherits, isn't taken for a kind.
  const kind = Object.hasOwn(degrees, asked ?? '') ? (asked as AbroadKind) : 'master';
  const { title, edition, other, view } = degrees[kind];
  // The view is named only when the kind asked for is the one shown: `phd` gives `usphd_start`,
  // while an unknown `abc` shows the master's page and hands over undefined.
  usePageView(kind === asked ? view : undefined);
  // Undergraduates go straight to the questions; the other two choose a field of study first. The
  // draft is made at each press, so a second run doesn't begin with the answers of the first.
  const start = () =>
    NavigationService.navigate({
      routeName: kind === 'undergraduate' ? 'assessment_overseas_qa' : 'assessment_overseas_target_fos',
      params: { kind, resultStore: { kind, draft: {} } },
    });
  // The picture comes first and so lies beneath the rest. The frame and its header are transparent
  // to let it through, which is why the bar items are white and the status bar is light.
  return (
    <View style={styles.page}>
      <Image source={picture('assessment_overseas_introduction')} style={styles.ground} />
      <NavigationView
        style={styles.clear}
        headerStyle={styles.clear}
        options={{ shadow: false }}
        barStyle="light-content"
        left={enableBack ? <BackItem tintColor="#fff" /> : null}
        right={<ShareAssessment kind={kindKey[kind]} tintColor="#fff" />}
      >
        <ScrollView contentContainerStyle={styles.content}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.edition}>{edition}</Text>
          <View style={styles.line} />
          {paragraphs.map(text => (
            <Text key={text} style={styles.text}>
              {text}
            </Text>
          ))}
          <QvTouchableOpacity accessibilityRole="button" onPress={start} style={styles.start}>
            <Text style={styles.startText}>开启我的选校之旅</Text>
          </QvTouchableOpacity>
          {other && (
            <QvTouchableOpacity
              accessibilityRole="button"
              onPress={() =>
                NavigationService.replace({
                  routeName: 'assessment_overseas_introduction',
                  params: { kind: other[0], enableBack: true },
                })
              }
              style={styles.other}
            >
              <Text style={styles.text}>{other[1]}</Text>
            </QvTouchableOpacity>
          )}
        </ScrollView>
      </NavigationView>
    </View>
  );
}

/**
 * `ground` gives width and height besides the four edges, so a picture with a size of its own
 * still fills the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#1d3a6e' },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  clear: { backgroundColor: 'transparent' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 30 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: 'bold', textAlign: 'center', color: '#fff' },
  edition: { fontSize: 18, color: '#fff' },
  line: { width: 60, height: 1, backgroundColor: '#fff' },
  text: { fontSize: 15, lineHeight: 24, color: '#fff' },
  start: { marginTop: 20, paddingVertical: 12, paddingHorizontal: 36, borderRadius: 24, backgroundColor: '#fff' },
  startText: { fontSize: 16, fontWeight: 'bold', color: '#1d3a6e' },
  other: { minHeight: 44, justifyContent: 'center' },
});
