/*
 * Presents the campus community to people who may join and leads them to the application form.
 * Most of the page is fixed text and pictures; the lower end depends on getApplication, which
 * tells whether the user has applied and which question explains the community. That answer is
 * asked for again when the page regains focus, because the form changes it on another screen. The
 * button's title, its disabled state and the retry line all follow from that one load.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { picture } from '#/images/picture';
import { FormButton } from '#/widgets/buttons/FormButton';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { getApplication } from '../queries';

/**
 * The const assertion keeps the picture names as literals, which lets picture() check them by
 * type. The names also serve as React keys, so none may appear twice.
 */
const aims = [
  ['jili_introduction_middle_1', '把可靠的升学和学业信息带回自己的校园，让更多同学少走弯路。'],
  ['jili_introduction_middle_2', '和全国各地的同伴一起策划活动，在做事中认识自己、锻炼自己。'],
] as const;

/**
 * Each text is its own React key and must stay unique in the list.
 */
const benefits = ['志愿服务时长及证书', '学术发展联盟实习或实践证明', '奖学金', '学业规划指导和学习生活工具包'];

/** What the campus community is, for those who may join. */
export const QvStoreTVJIntroduction = observer(() => {
  const { uuid } = useAppState();
  // The result carries hasApplied, true only if the server answered exactly true, and questionId,
  // which may be undefined; in that case the link to the question is left out.
  const application = useLoad(getApplication, { user_id: uuid });
  // Coming back from the join form does not mount this page again, so without this the old answer
  // would stay and the button would still invite the user to apply.
  useRefreshOnFocus(application);
  // These cover the time after the first answer. Say hasApplied was false and the user returns
  // from the form: while refreshing, the button keeps its title but is disabled. If the new answer
  // is true it reads 已申请 and stays disabled; if the request fails, the retry line replaces the
  // button, since the old false may no longer hold.
  const { refreshing, failure, refresh } = application;
  usePageView('tavijiang_intro');
  return (
    <NavigationView>
      <ScrollView contentContainerStyle={styles.page}>
        <Image source={picture('jili_introduction_banner')} style={fullWidth('jili_introduction_banner')} />
        <View style={styles.card}>
          <Text style={styles.slogan}>{'在校园里，成为那个点灯的人\n帮助别人，也成就自己'}</Text>
          {aims.map(([icon, text]) => (
            <View key={icon} style={styles.aim}>
              <Image source={picture(icon)} />
              <Text style={styles.aimText}>{text}</Text>
            </View>
          ))}
        </View>
        <View style={styles.heading}>
          <View style={styles.bar} />
          <Text style={texts.pageTitle}>你将获得</Text>
          <View style={styles.bar} />
        </View>
        <View style={styles.benefits}>
          <View style={styles.timeline}>
            <Image source={picture('jili_introduction_bottom_1')} />
            <Image source={picture('jili_introduction_bottom_2')} />
            <Image source={picture('jili_introduction_bottom_3')} />
          </View>
          <View style={styles.groups}>
            {['学业助力', '能力成长'].map(title => (
              <View key={title} style={styles.group}>
                <Text style={texts.sectionTitle}>{title}</Text>
                {benefits.map(text => (
                  <Text key={text} style={texts.text}>
                    <Icon name="caret-right" size={14} color={Colors.tangerineColor} />
                    {` ${text}`}
                  </Text>
                ))}
              </View>
            ))}
          </View>
        </View>
        <Loaded from={application}>
          {({ hasApplied, questionId }) => (
            <>
              {questionId && (
                <QvTouchableOpacity
                  accessibilityRole="link"
                  style={styles.question}
                  onPress={() =>
                    NavigationService.navigate({ routeName: 'question', params: { threadID: questionId } })
                  }
                >
                  <Icon name="question-circle" size={16} color={Colors.linkBlue} />
                  <Text style={styles.link}>什么是Tavi？</Text>
                </QvTouchableOpacity>
              )}
              {/* Who has just applied must not be offered that again. */}
              {failure && !refreshing ? (
                <RetryLine onPress={refresh} />
              ) : (
                <FormButton
                  title={hasApplied ? '已申请' : '我要加入'}
                  disabled={hasApplied || refreshing}
                  style={styles.join}
                  onPress={() => NavigationService.navigate({ routeName: 'qvstore_tvj_join_form' })}
                />
              )}
            </>
          )}
        </Loaded>
      </ScrollView>
    </NavigationView>
  );
});

/**
 * The card's top margin of -24 draws it over the lower edge of the banner. Where a shared text
 * style is spread, the local properties come after it, so that they win. A group is at least 146
 * high and the gap is 24, so the second group starts 170 or more below the first, beside the
 * column of pictures.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 32, backgroundColor: Colors.ground },
  card: { gap: 16, marginTop: -24, marginHorizontal: pageEdge, padding: 16, borderRadius: 8, backgroundColor: '#fff' },
  slogan: { ...texts.sectionTitle, textAlign: 'center' },
  aim: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  aimText: { ...texts.text, flex: 1, color: Colors.text_lv2 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, marginVertical: 24 },
  bar: { width: 24, height: 2, backgroundColor: Colors.tangerineColor },
  benefits: { flexDirection: 'row', gap: 12, paddingHorizontal: pageEdge },
  timeline: { alignItems: 'center' },
  groups: { flex: 1, gap: 24 },
  group: { minHeight: 146, gap: 8 },
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 44,
    marginTop: 16,
  },
  link: { ...texts.text, color: Colors.linkBlue },
  join: { marginTop: 16, marginHorizontal: pageEdge },
});
