/*
 * Draws a volunteer's figures on a card and lets the user store it as a PNG or pass on a link. The
 * own profile comes in through useOwn, and Card is built once that profile has a name. The upper
 * part of Card sits in a view held by a ref, which is what saving captures, while the buttons lie
 * outside it. The QR code and the share board take their link from the same profileShare result,
 * so a scanned picture and a shared link lead to the same page.
 */
import { type ComponentRef, useRef } from 'react';
import { Alert, Image, StyleSheet, Text, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { captureRef, releaseCapture } from 'react-native-view-shot';
import { encode } from 'uqr';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { withPermission } from '#/core/permissions';
import { offerAlbumSettings, savePicture } from '#/core/savePicture';
import { UMShare } from '#/core/UMShare';
import { useAction } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { TextButton } from '#/widgets/buttons/TextButton';
import { Loaded } from '#/widgets/frame/Loaded';
import { Spinner } from '#/widgets/frame/Spinner';
import { texts } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { DashLine } from '../DashLine';
import type { VolunteerProfile } from '../models';
import { profileShare } from '../shares';
import { useOwn } from '../useOwn';

/** Sums up what a volunteer has given, to be kept as a picture or shared. */
export function AchievementCard() {
  // Loading can succeed with an empty profile, since getOwnProfile makes one for a user who has
  // none. The check on the name keeps such a profile from becoming a card without a name and with
  // a link without an id; the spinner is shown instead.
  const own = useOwn();
  return (
    <View style={styles.card}>
      <Loaded from={own}>{profile => (profile.name ? <Card own={profile} /> : <Spinner />)}</Loaded>
    </View>
  );
}

/**
 * Expects a profile with a name, which AchievementCard checks. Of the three figures, the first is
 * a sum: with 7 dialogues done and 2 to be evaluated, own.answered gives 9.
 */
function Card({ own }: { own: VolunteerProfile }) {
  // Points at the native view that captureRef draws, so it has to stay on the view around the
  // picture and the foot.
  const area = useRef<ComponentRef<typeof View>>(null);
  const { t } = I18n;
  // Built once per render and used twice, for the QR code and for the share board.
  const share = profileShare(own.id);

  // Failures part in two. One in storing the file is caught inside, where the album settings can
  // be offered; one in asking for permission or in capturing goes to the handler at the end and is
  // logged.
  const save = useAction(
    async () => {
      // Asked before the capture, so that a refusal leaves no temporary file behind. The refusal
      // itself is answered by offerAlbumSettings.
      if (!(await withPermission('storage', { denied: offerAlbumSettings }))) return;
      const file = await captureRef(area, { format: 'png' });
      // Begins after the capture, because the finally block needs a file to release.
      try {
        await savePicture(file);
        // Reached after savePicture has resolved, so a failed save doesn't announce success.
        Alert.alert(t.c2c_save_success);
      } catch (error) {
        logFailure('Card not saved', error);
        // The permission was granted a moment ago, yet storing failed, so the user is led to the
        // settings here as well.
        offerAlbumSettings();
      } finally {
        // The capture is a temporary file. It is released after success and failure alike, but not
        // before savePicture has finished reading it.
        releaseCapture(file);
      }
    },
    error => logFailure('Card not captured', error),
  );

  // Whatever should appear in the saved picture belongs inside the view with the ref. The dashed
  // line and the buttons come after it and are left out.
  return (
    <>
      {/* Android leaves out views that only hold others, and what isn't there can't be drawn into a file. */}
      <View ref={area} collapsable={false} style={styles.area}>
        <OnPicture name="c2c_achievement_card_bg" resizeMode="stretch" style={styles.sky}>
          <View style={styles.bar} />
          <Text style={styles.title}>{t.pilot_achievement_card}</Text>
          <Text style={styles.name}>{own.name}</Text>
          <Line
            before={t.achievement_description_line1_upper}
            figure={own.answered}
            after={t.achievement_description_line1_sentence}
          />
          <Line
            before={t.achievement_description_line2_upper}
            figure={own.see_num}
            after={t.achievement_description_line2_sentence}
          />
          <Line
            before={t.achievement_description_line3_upper}
            figure={own.collection_num}
            after={t.achievement_description_line3_sentence}
          />
          <View style={styles.bar} />
          <Text style={styles.text}>{t.achievement_description_line5}</Text>
          <Text style={styles.text}>{t.achievement_description_line6}</Text>
        </OnPicture>
        <View style={styles.foot}>
          <View style={styles.brand}>
            <Image source={picture('c2c_logo')} style={styles.logo} />
            <Text style={texts.note}>{t.solve_difficult}</Text>
          </View>
          <QRCode text={share.link} size={60} />
        </View>
      </View>
      <DashLine lineNumber={40} style={{ backgroundColor: Colors.separatorGray }} />
      <View style={styles.buttons}>
        <Action icon="download" title={t.c2c_save_card} onPress={save.run} />
        <Action icon="share-square-o" title={t.c2c_share_card} onPress={() => UMShare.shareboard(share)} />
      </View>
    </>
  );
}

/**
 * The figure is a Text inside a Text, so it flows and wraps with the sentence and inherits the
 * gold colour; its own style changes just size and weight.
 */
const Line = ({ before, figure, after }: { before: string; figure: number; after: string }) => (
  <Text style={styles.text}>
    {before}
    <Text style={styles.figure}>{figure}</Text>
    {after}
  </Text>
);

const Action = ({
  icon,
  title,
  onPress,
}: {
  icon: 'download' | 'share-square-o';
  title: string;
  onPress: () => void;
}) => (
  <TextButton title={title} onPress={onPress} style={styles.button}>
    <Icon name={icon} size={18} color={Colors.text_lv2} />
  </TextButton>
);

/** Each dark square of the code as a piece of one path. */
function QRCode({ text, size }: { text: string; size: number }) {
  // The border adds 2 light squares on every side, which scanners need to find the code's edge,
  // and size counts them: a code 21 squares wide gives 25.
  const { data, size: squares } = encode(text, { border: 2 });
  // Rows are y and places in a row are x. A dark square at row 3, column 5 becomes "M5 3h1v1h-1z":
  // go to its corner, one right, one down, one left, close. Light squares give an empty string.
  const path = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')));
  // The viewBox counts in squares, so the path needs no scaling of its own: 25 squares on a size
  // of 60 are drawn 2.4 wide.
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${squares} ${squares}`}>
      <Path d={path.join('')} fill={Colors.text_lv1} />
    </Svg>
  );
}

const gold = '#f3d9a0';

/**
 * The shared text styles are spread first, so that the gold after them wins. The area repeats the
 * card's white because the card itself lies outside the captured view, and the foot would
 * otherwise be transparent in the PNG.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    marginVertical: 'auto',
    width: '80%',
    minHeight: 465,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  area: { backgroundColor: '#fff' },
  sky: { height: 335, alignItems: 'center', justifyContent: 'center', gap: 5, paddingHorizontal: 24 },
  bar: { width: 30, height: 2, marginVertical: 4, backgroundColor: gold },
  title: { ...texts.pageTitle, color: gold },
  name: { ...texts.rowTitle, color: gold },
  text: { ...texts.text, textAlign: 'center', color: gold },
  figure: { fontSize: 18, fontWeight: 'bold' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, padding: 12 },
  brand: { flex: 1, gap: 6 },
  logo: { width: 60, height: 19 },
  button: { flexDirection: 'row-reverse' },
  buttons: { flexDirection: 'row', justifyContent: 'space-around' },
});
