/*
 * Draws an institute's logo, name and region in a row, with a follow button if its tag allows one.
 * A press goes through the account check to the toggle, which changes the follow at the service,
 * then refreshes the account, reports the event and may offer notifications.
 */
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { AppState } from '#/app/AppState';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { checkPermissionsShowNotification } from '#/core/permissions';
import { storedText } from '#/core/stored';
import { useAppState } from '#/core/useAppState';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { follow } from '#/data/community/follows';
import type { Tag } from '#/data/community/Tag';
import type { Institute } from '#/data/content/institute/Institute';
import { FollowButton } from '#/widgets/buttons/buttons';
import { imageSource } from '#/widgets/pictures/imageSource';
import { reportFirstFollow } from './firstFollow';

/**
 * Written when the user declines, so that the answer outlasts this run of the app; the flag in
 * `appState` holds within it.
 */
const noticesOffered = storedText('CheckNoticePermissions');

/** Those who follow something are asked, until they decline, to let the app tell them of news. */
function offerNotices(appState: AppState) {
  if (appState.alreadyShowPermissionPrompt) return;
  checkPermissionsShowNotification({
    onCancel() {
      // The callback comes later, outside any action, so the change of the state needs one of its
      // own.
      runInAction(() => {
        appState.alreadyShowPermissionPrompt = true;
      });
      noticesOffered.write('checked');
    },
  });
}

const TagButton = observer(({ tag, slug }: { tag: Tag; slug: string }) => {
  const appState = useAppState();
  const { on, toggle, busy } = useToggle('tag', tag.key, tag.followed, async wanted => {
    // Awaited first: if the service refuses, nothing below runs, and no follow is reported.
    await follow('tag', tag.key, wanted);
    // Not awaited, and its failure is only logged: the follow itself has succeeded by then.
    appState.reloadAccountInfo().catch(error => logFailure('Account not reloaded', error));
    Analytics.sendGAIEvent('social', wanted ? 'follow' : 'cancel_follow', `institute_in_${slug}`);
    if (wanted) offerNotices(appState);
  });
  // The toggle is handed over twice, so that a user who first has to log in need not press again.
  const press = () => {
    reportFirstFollow();
    withAccount(appState, toggle, { onSuccessful: toggle });
  };
  return <FollowButton followed={on} loading={busy} onPress={press} />;
});

interface Props {
  /**
   * A high school is drawn without a logo, and with its state in place of the region.
   */
  institute: Institute;
  /** The institute's tag, for a button to follow it. */
  tag?: Tag;
  /**
   * Applied after the row's own style, so it can override the padding or the white background.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Applies to both the name and the region, so a colour given here replaces the two different
   * ones.
   */
  textStyle?: StyleProp<TextStyle>;
}

/** Names the institute above a page about it. */
export const InstituteHeader = ({ institute, tag, style, textStyle }: Props) => (
  <View style={[styles.row, style]}>
    {institute.kind !== 'high_school' && <Image source={imageSource(institute.logoUrl)} style={styles.logo} />}
    <View style={styles.names}>
      <Text style={[styles.name, textStyle]}>{institute.name}</Text>
      <Text style={[styles.region, textStyle]}>
        {institute.kind === 'high_school' ? institute.state : institute.regionName}
      </Text>
    </View>
    {tag?.canBeFollowed && <TagButton tag={tag} slug={institute.slug} />}
  </View>
);

/**
 * `names` takes the free width, which keeps the button at the right edge and makes a long name
 * wrap. The logo's radius is half its side, which makes it round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 7, gap: 10, backgroundColor: '#fff' },
  logo: { width: 50, height: 50, borderRadius: 25 },
  names: { flex: 1, gap: 4 },
  name: { fontSize: 16, fontWeight: 'bold', color: Colors.text_lv1 },
  region: { fontSize: 14, color: Colors.text_lv3 },
});
