/*
 * Offers a fixed choice of tags for the user's plan, each with a button to follow it, and below
 * them a way to the page of all tags. The plan picks a list of names, getTagList turns the names
 * into tags, and the rows report each change back here. Follows made in a row and those made on
 * the other page both end in seeFollows, so that the dot for new content passes over them.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { TagRowWithFollow } from '#/cards/TagRowWithFollow';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Scene } from '#/core/UserState';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { getTagList } from '#/data/community/tags';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

/** Tags to begin with, in the service's own words. */
const recommendedTagNamesForScene: Record<Scene, string[]> = {
  undergraduate_abroad: ['美国本科', '选校', '留学申请', '海外生活', '暑期项目', 'Quorvane留学'],
  domestic_graduate: ['考研', '保研', '转专业', '学业交流', '校园生活', '充电站'],
  graduate_abroad: ['留学申请', '选校', '暑期项目', '海外生活', 'Quorvane留学', '校园生活'],
  career: ['职业发展', '实习', '面试', '简历', '校园生活', '学业交流'],
  college_entrance_examination: ['高考', '高考报考案例', '高中生涯规划', '自主招生', '校园生活', '职业发展'],
};

/** Stands in a feed without threads. */
export const RecommendedFollowTags = observer(({ followsNothing }: { followsNothing: boolean }) => {
  const { userState, accountInfo, newContentDotStore: dot } = useAppState();
  // A user without a plan gets the list for college_entrance_examination. The default steps in for
  // undefined only, and the record has an entry for every Scene, so the lookup below finds a list.
  const { scene = 'college_entrance_examination' } = userState;
  const tags = useLoad(getTagList, { tags: recommendedTagNamesForScene[scene] });

  /** What a tag brings with it when the user begins to follow it doesn't count as new. */
  function seeFollows() {
    // The dot is kept by account, so without account info there is nothing to pass over.
    if (accountInfo) dot.passOver(accountInfo.account);
  }

  function openSquare() {
    Analytics.sendGAIEvent('operation', 'redirct', 'qa_tag_all_from_home_follow_no_recommend');
    // Follows made on that page don't come through onFollowed below, so seeFollows travels along
    // as its onClose.
    NavigationService.navigate({
      routeName: 'all_tags_with_navbar',
      params: { hideHeader: true, onClose: seeFollows },
    });
  }

  // The words above and the button below stand outside Loaded, so the way to all tags doesn't
  // depend on the list. Tags without a key or a Chinese name are dropped, since the key identifies
  // the row and the name goes into the event.
  return (
    <View>
      <View style={styles.words}>
        {followsNothing && <Text style={styles.title}>{I18n.t.you_have_not_followed_topic}</Text>}
        <Text style={styles.text}>{I18n.t.follow_interesting_topics_to_get_updates_in_your_feed}</Text>
      </View>
      <Loaded from={tags}>
        {list => (
          <View style={styles.tags}>
            {list
              .filter(({ key, cnName }) => key && cnName)
              .map(tag => (
                <TagRowWithFollow
                  key={tag.key}
                  tag={tag}
                  useFollowFeature
                  iconStyle={styles.logo}
                  logIn={{ unReloaNewdContentDotStatus: true }}
                  onFollowed={on => {
                    // Following 考研 sends follow_recommend with qa_tag_考研, and taking it back sends
                    // cancel_follow_recommend with the same label. seeFollows runs in both cases.
                    const action = on ? 'follow_recommend' : 'cancel_follow_recommend';
                    Analytics.sendGAIEvent('operation', action, `qa_tag_${tag.cnName}`);
                    seeFollows();
                  }}
                />
              ))}
          </View>
        )}
      </Loaded>
      <View style={styles.more}>
        <Text style={styles.text}>{I18n.t.explore_the_topicsquare_to_get_more_topics}</Text>
        <QvTouchableOpacity accessibilityRole="button" hitSlop={6} style={styles.button} onPress={openSquare}>
          <Text style={styles.buttonText}>{I18n.t.go_Now_topic}</Text>
        </QvTouchableOpacity>
      </View>
    </View>
  );
});

/**
 * The gap of 1 between the rows lets the grey ground through as a dividing line. The button is 32
 * high, and its hitSlop of 6 above and below makes 44 to press.
 */
const styles = StyleSheet.create({
  words: { padding: 16, gap: 8, alignItems: 'center' },
  title: texts.rowTitle,
  text: { ...texts.text, textAlign: 'center', color: Colors.text_lv2 },
  tags: { gap: 1, backgroundColor: Colors.separatorGray },
  logo: { width: 32, height: 32, borderRadius: 16 },
  more: { paddingTop: 20, paddingHorizontal: 16, paddingBottom: 150, gap: 12, alignItems: 'center' },
  button: {
    minWidth: 110,
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: Colors.themeRed,
  },
  buttonText: { ...texts.text, fontWeight: 'bold', textAlign: 'center', color: '#fff' },
});
