/*
 * Shows the user's aim, the days with the app, and a row each for stage and grade. A guest gets a
 * prompt to log in instead of the days, and rows without values. A tap on a row goes through
 * `withAccount` and then opens the wizard at the step of that row. The component observes the app
 * state, so a changed status shows up here by itself.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { Row } from '#/widgets/lists/Row';
import { aimList, daysWord, gradeList, infoList, stageList } from './positions';

/** The user's status, and the way to change it. */
export const PositionList = observer(() => {
  const appState = useAppState();
  const { isTrial, userState } = appState;
  const { stage, grade, scene } = userState;
  // Values need an account with both stage and grade; a guest's stored status stays hidden. The
  // stage takes part in the second lookup because grades repeat: "junior" is the third year in
  // each stage, under a different label.
  const values = !isTrial && stage && grade ? { stage: stageList(stage), grade: gradeList(stage, grade) } : undefined;
  usePageView('my_status');

  return (
    <NavigationView title={I18n.t.academic_status} scrollEnabled>
      <Image source={picture('position_list_bg')} style={styles.picture} />
      <View style={[sharedStyles.cardShadow, styles.card]}>
        <Text style={styles.aim}>{aimList(scene)}</Text>
        {isTrial ? (
          <>
            <Text style={styles.text}>{I18n.t.position_login_prompt}</Text>
            <Text style={styles.text}>{I18n.t.position_dreams}</Text>
          </>
        ) : (
          <Days days={appState.accountInfo?.account.days} />
        )}
      </View>
      {infoList().map(({ key, title }) => (
        <Row key={key} title={title} value={values?.[key]} onPress={() => withAccount(appState, () => change(key))} />
      ))}
    </NavigationView>
  );
});

/**
 * The kind "basic-reset" passes over the introduction and asks for plain stages and grades. From
 * "grade" the wizard ends after one answer, from "stage" it goes on to the grade.
 */
function change(step: 'stage' | 'grade') {
  NavigationService.navigate({ routeName: 'position', params: { kind: 'basic-reset', step } });
}

function Days({ days }: { days?: number }) {
  // Leaves the lines out while the account is missing and also for 0 days, so the count shown
  // starts at 1, which takes the singular word.
  if (!days) return null;
  return (
    <>
      {I18n.t.position_has_worked && <Text style={styles.text}>{I18n.t.position_has_worked}</Text>}
      <Text style={styles.text}>
        <Text style={styles.days}>{days}</Text> {daysWord(days)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: screen.width, height: screen.width * 0.48 },
  card: { marginTop: -60, marginHorizontal: pageEdge, padding: 20, borderRadius: 8, alignItems: 'center' },
  aim: { ...texts.figure, marginBottom: 10, fontWeight: 'bold', color: Colors.themeRed, textAlign: 'center' },
  text: { ...texts.rowTitle, color: Colors.text_lv2, textAlign: 'center' },
  days: texts.pageTitle,
});
