/*
 * Shows the community's home page and chooses its body by a flag of the user state. With the flag
 * set, the tag groups come out of the store by way of Loaded; otherwise the store goes whole to
 * the recommendation stream, with Featured as the header above its threads. The ask button stands
 * beside this choice, so both bodies have it.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { SwiperBanner } from '#/cards/SwiperBanner';
import { AskButton } from '#/community/AskButton';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import type { HomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import { onPressSlide } from '#/data/configuration/onPressSlide';
import { HomeRecommendation } from '#/home/stream/HomeRecommendation';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { texts } from '#/widgets/frame/sharedStyles';
import { HotTags } from './HotTags';
import { QARecommendedTags } from './QARecommendedTags';

/**
 * Handed to withAccount as a function and not called here, so withAccount decides whether the user
 * gets to the question page.
 */
const ask = () => NavigationService.navigate({ routeName: 'question_ask' });

/** What the community talks about: for graduates who go abroad its tags, for all others its threads. */
export const QAPage = observer(({ store }: { store: HomeRecommendationStore }) => {
  const appState = useAppState();
  return (
    <View style={styles.page}>
      {appState.userState.isShuoBoLiuXue ? (
        <Loaded from={store}>{({ appCommunityHomeTags }) => <HotTags groups={appCommunityHomeTags} />}</Loaded>
      ) : (
        <HomeRecommendation stream="community" store={store} listHeader={<Featured store={store} />} />
      )}
      <AskButton onPress={() => withAccount(appState, ask)} />
    </View>
  );
});

const Featured = observer(({ store }: { store: HomeRecommendationStore }) => {
  const appState = useAppState();
  // Either list is enough for the block: no slides and 3 tags give 0 + 3 > 0, while two empty
  // lists leave just the title. The comparison also matters for its type, because a bare 0 in this
  // place would be rendered as text outside a Text, which React Native refuses.
  const { qaBanner, recommendedTags } = store.configs;
  return (
    <>
      {qaBanner.length + recommendedTags.length > 0 && (
        <View style={styles.featured}>
          <SwiperBanner
            slide={qaBanner}
            onPressSlide={(slide, index) => {
              Analytics.sendGAIEvent('operation', 'banner', `qabanner_${index}`);
              onPressSlide(slide, appState);
            }}
            style={styles.banner}
          />
          {recommendedTags.length > 0 && <QARecommendedTags tags={recommendedTags} />}
        </View>
      )}
      <Text style={styles.title}>{I18n.t.qa_featured}</Text>
    </>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  featured: { marginBottom: 14 },
  banner: { marginVertical: 8 },
  title: { ...texts.pageTitle, paddingHorizontal: 12, paddingTop: 16, paddingBottom: 2, backgroundColor: '#fff' },
});
