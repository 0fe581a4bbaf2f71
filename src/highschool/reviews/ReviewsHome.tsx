/*
 * Shows a banner with a way to the search, and below it two tabs of review topics, one for
 * universities and one for high schools. The selected index decides which scene is visible and
 * which search hint the banner shows. A scene's topics are requested once its tab has been opened,
 * and each topic card then loads its own short list of schools. From there the user goes on to a
 * topic or to the reviews of one school.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { imageSource } from '#/widgets/pictures/imageSource';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { TextTabBar } from '#/widgets/tabs/TextTabBar';
import type { ReviewTopic } from './models';
import { getDianPingListRating, getTagSearch } from './queries';
import { openTopic } from './TopicPage';
import { reviewsOf } from './ways';

/** They are Chinese in both languages. */
const scenes = [
  { scene: 'dianping:institute', title: 'universitied_topic', search: '搜索你感兴趣的大学并进行点评' },
  { scene: 'dianping:highschool', title: 'high_school_topic', search: '搜索你感兴趣的高中并进行点评' },
] as const;

/** The topics of all reviews, those about universities and those about high schools. */
export function ReviewsHome({ defaultTab = 0 }: { defaultTab?: number }) {
  // An index into `scenes`: 0 is universities, 1 is high schools. Should it lie outside the list,
  // the search hint falls back to the first scene.
  const [shown, show] = useState(defaultTab);
  /** A scene loads when it is first shown. */
  const [opened, setOpened] = useState([defaultTab]);
  // An opened scene that isn't selected is hidden with `display: 'none'` and not unmounted. Its
  // topics and cards therefore keep their state, and switching back doesn't mount them afresh.
  return (
    <NavigationView title={I18n.t.diangping}>
      <ScrollView contentInsetAdjustmentBehavior="automatic" showsVerticalScrollIndicator={false}>
        <OnPicture name="dianping_home_banner" style={styles.banner}>
          <Text style={styles.title}>Quorvane教育点评</Text>
          <Text style={styles.claim}>基于数据，全面刻画高等教育入口、过程、出口，优化学生学业发展路径。</Text>
          <QvTouchableOpacity
            accessibilityRole="search"
            onPress={() => NavigationService.navigate({ routeName: 'dianping_search' })}
            style={styles.search}
          >
            <Text numberOfLines={1} style={styles.hint}>
              {(scenes[shown] ?? scenes[0]).search}
            </Text>
            <Icon name="search" size={16} color={Colors.text_lv3} />
          </QvTouchableOpacity>
        </OnPicture>
        <TextTabBar
          tabLabels={scenes.map(({ title }) => I18n.t[title])}
          defaultSelectedIndex={defaultTab}
          onSelectedChanged={index => {
            show(index);
            // Indexes are added and never removed, as removing one would unmount its scene. Going
            // from tab 0 to 1 and back gives `[0, 1, 0]`; the repeated 0 has no effect, because
            // the list is just asked whether it includes an index.
            setOpened([...opened, index]);
          }}
        />
        {scenes.map(({ scene }, index) => (
          <View key={scene} style={index !== shown && { display: 'none' }}>
            {opened.includes(index) && <Topics scene={scene} />}
          </View>
        ))}
      </ScrollView>
    </NavigationView>
  );
}

/**
 * The load starts when this component mounts, so mounting it late is what delays the request for a
 * tab that hasn't been opened.
 */
const Topics = ({ scene }: { scene: string }) => (
  <Loaded from={useLoad(getTagSearch, { scene })}>
    {topics => topics.map(topic => <TopicCard key={topic.key} topic={topic} />)}
  </Loaded>
);

/** A topic, and the schools that are best at it. */
const TopicCard = observer(({ topic }: { topic: ReviewTopic }) => {
  // Each card asks for at most its three schools on its own, so a failure shows a retry line in
  // that card while the others remain usable.
  const best = useLoad(getDianPingListRating, { key: topic.key, size: 3 });
  // An empty list and a missing one differ here. While `best.value` is undefined its length is
  // undefined too, so the "no data" text waits until a load has really returned zero schools. The
  // fixed size of the topic tile keeps the card in shape meanwhile.
  return (
    <View style={styles.card}>
      <QvTouchableOpacity accessibilityRole="link" onPress={() => openTopic(topic)} style={styles.topic}>
        <Image source={imageSource(`${topic.fakeKey}_topic`)} style={styles.topicPicture} />
        <Text style={styles.name}>{topic.name}</Text>
        <Text style={styles.more}>
          {`${I18n.t.more} `}
          <Icon name="angle-right" size={12} color="#fff" />
        </Text>
      </QvTouchableOpacity>
      <View style={styles.schools}>
        {best.result.status === 'error' && <RetryLine onPress={best.refresh} />}
        {best.value?.length === 0 && <Text style={texts.note}>{I18n.t.dianping_no_data}</Text>}
        {best.value?.map(({ slug, name, count }) => (
          <QvTouchableOpacity
            key={slug}
            accessibilityRole="link"
            onPress={() => NavigationService.navigate(reviewsOf(topic.scene, slug))}
            style={styles.school}
          >
            <Text numberOfLines={1} style={styles.schoolName}>
              {name}
            </Text>
            <Text style={texts.note}>{`${count} ${I18n.t.diangping_users}`}</Text>
          </QvTouchableOpacity>
        ))}
      </View>
    </View>
  );
});

/**
 * The search box is 40 high and sits at `bottom: -20`, so half of it hangs below the banner. The
 * banner's margin of 24 leaves 4 between the box and the tabs. In a card the picture is positioned
 * absolutely and rendered first, which puts the name and the "more" text on top of it, and
 * `overflow: 'hidden'` cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  banner: { height: 150, marginBottom: 24, paddingTop: 24, paddingHorizontal: 20, gap: 8 },
  title: { ...texts.pageTitle, color: '#fff' },
  claim: { ...texts.note, width: '60%', color: '#fff' },
  search: {
    position: 'absolute',
    left: 20,
    right: 20,
    bottom: -20,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  hint: { ...texts.text, flex: 1, color: Colors.text_lv3 },
  card: {
    flexDirection: 'row',
    marginTop: 12,
    marginHorizontal: pageEdge,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.separatorGray,
    overflow: 'hidden',
  },
  topic: { width: 120, height: 120, alignItems: 'center', justifyContent: 'center' },
  topicPicture: { position: 'absolute', width: 120, height: 120 },
  name: { ...texts.text, fontWeight: 'bold', paddingHorizontal: 4, textAlign: 'center', color: '#fff' },
  more: { ...texts.note, position: 'absolute', right: 8, bottom: 8, color: '#fff' },
  schools: { flex: 1, paddingHorizontal: 12, justifyContent: 'center' },
  school: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: 8 },
  schoolName: { ...texts.text, flex: 1 },
});
