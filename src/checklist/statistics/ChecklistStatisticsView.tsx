/*
 * Loads the user's statistics and shows a card for each tab the service returns; guests get sample
 * pictures with a sign-in button above them. Both go through `Loaded`, so the guests' samples also
 * wait for the request. The cards' enter links are handed up through `onPressEnter` with the tab's
 * name, and the parent decides where they lead.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { openLogIn } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { Loaded } from '#/widgets/frame/Loaded';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { getStatistics } from '../queries';
import { StatisticsCard } from './StatisticsCard';

/**
 * Pairs of a title and a picture. The picture may repeat, so the title serves as the React key and
 * has to be unique. `as const` keeps the literal names that `I18n.t` and `picture` are indexed
 * with.
 */
const samples = [
  ['checklist_campus_rating', 'checklist_statistics1'],
  ['checklist_study_abroad_rating', 'checklist_statistics2'],
  ['checklist_reading_rating', 'checklist_statistics2'],
  ['checklist_career_rating', 'checklist_statistics2'],
] as const;

/** How the user gets on; guests see what it would look like. */
export const ChecklistStatisticsView = observer(({ onPressEnter }: { onPressEnter: (name: string) => void }) => {
  const { uuid, isTrial } = useAppState();
  // `getStatistics` takes no account, so the `uuid` is passed only to tell one user's figures from
  // another's; without it, a change of account would look like the same request.
  const statistics = useLoad((_: { uuid: string }) => getStatistics(), { uuid });
  return (
    <Loaded from={statistics}>
      {({ tab }) =>
        isTrial ? (
          <View style={sharedStyles.ground}>
            <ScrollView>
              {samples.map(([title, image]) => (
                <View key={title} style={styles.sample}>
                  <Image source={picture(image)} style={fullWidth(image)} />
                  <Text style={styles.title}>{I18n.t[title]}</Text>
                </View>
              ))}
            </ScrollView>
            <View style={styles.signIn} pointerEvents="box-none">
              <ShadowButton title={I18n.t.sign_in} onPress={() => openLogIn()} style={styles.button} />
              <Text style={texts.note}>{I18n.t.checklist_for_details}</Text>
            </View>
          </View>
        ) : (
          <ScrollView style={sharedStyles.ground} contentContainerStyle={styles.page}>
            {tab.map(one => (
              <StatisticsCard key={one.name} statisticsTab={one} onPressEnter={onPressEnter} />
            ))}
          </ScrollView>
        )
      }
    </Loaded>
  );
});

/**
 * `signIn` lies over the scrolling samples at a fixed height and spans the full width. Its
 * `box-none` lets touches beside the button reach the list beneath, which could otherwise not be
 * scrolled there. `title` is laid over the sample's picture in the same way.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 10, paddingBottom: 30 },
  sample: { marginBottom: 8, backgroundColor: '#fff' },
  title: { ...texts.sectionTitle, position: 'absolute', top: pageEdge, left: pageEdge },
  signIn: { position: 'absolute', top: 190, left: 0, right: 0, alignItems: 'center', gap: 10 },
  button: { minWidth: 90, backgroundColor: Colors.themeRed },
});
