/*
 * Shows a card with the user's school and major above a line with their stage and grade. Without
 * either of the first two, or for a guest, the upper half is a single prompt to fill them in.
 * Otherwise there are two tiles, each of which opens the page of what is set or the form for what
 * is missing. Everything is read from the app state during rendering, so the card follows a saved
 * change. The form is reached through withAccount, whereas the line with the grade opens its
 * screen directly.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { imageSource } from '#/widgets/pictures/imageSource';
import { gradeList, stageList } from '../position/positions';

/** What the user studies, and how far along. */
export const MePositionInfoItem = observer(() => {
  const { stage, grade } = useAppState().userState;
  // Empty parts are dropped before joining, so no comma is left hanging: 'College student' and
  // '4th year' give 'College student, 4th year', and a stage without a grade stands alone. Chinese
  // text gets its own full-width comma.
  const status = [stageList(stage), gradeList(stage, grade)].filter(Boolean).join(I18n.isChinese ? '，' : ', ');
  return (
    <View style={styles.card}>
      <MeInstituteFosItem />
      <QvTouchableOpacity
        accessibilityRole="button"
        style={[styles.line, styles.grade]}
        onPress={() =>
          NavigationService.navigate({ routeName: 'position', params: { kind: 'basic-reset', step: 'stage' } })
        }
      >
        <Text style={styles.text}>{I18n.t.current_grade}</Text>
        <More text={status} />
      </QvTouchableOpacity>
    </View>
  );
});

const MeInstituteFosItem = observer(() => {
  const appState = useAppState();
  const { t } = I18n;
  // The empty object lets both be undefined while there is no account, instead of failing on the
  // destructuring.
  const { institute, major_info: major } = appState.accountInfo?.account ?? {};
  // The ids decide whether something is set, not the objects: an institute without a slug counts
  // as missing. Checking these constants also tells TypeScript that the object behind them is
  // there, so the code below can read it without another test.
  const slug = institute?.slug;
  const fosKey = major?.fosKey;

  // Shared by the prompt, the settings link and the tiles that are still empty. The form gets the
  // text for its button and a callback, here the one that closes a screen.
  const change = () =>
    withAccount(appState, () =>
      NavigationService.navigate({
        routeName: 'setting_institute_and_fos',
        params: { submitBtnText: t.profile_set_Save, from: 'userCenter', callBack: NavigationService.close },
      }),
    );

  // One of the two is enough to get past this, so a user with only a school sees it in its tile
  // and an invitation in the other. A guest gets the prompt whatever the account holds.
  if (appState.isTrial || !(slug || fosKey)) {
    return (
      <QvTouchableOpacity accessibilityRole="button" onPress={change}>
        <View style={styles.line}>
          <Text style={[styles.title, styles.prompt]}>{t.profile_setting_up_your_university_and_major}</Text>
          <More text={t.profile_to_settings} />
        </View>
        <Text style={styles.reason}>
          {t.profile_complete_the_information_to_view_detailed_university_and_professional_information}
        </Text>
      </QvTouchableOpacity>
    );
  }

  // High schools have a page of their own under another route, though both routes take the same
  // slug. The missing slug is dealt with first, since the kind can be read only from an institute
  // that exists.
  const openInstitute = () => {
    if (!slug) change();
    else if (institute.kind === 'high_school')
      NavigationService.navigate({ routeName: 'high_school_database', params: { slug } });
    else NavigationService.navigate({ routeName: 'institute', params: { slug } });
  };
  // The mirror of openInstitute: the page of the field if there is one, otherwise the form.
  const openMajor = () => {
    if (fosKey) NavigationService.navigate({ routeName: 'field_of_study', params: { fosKey } });
    else change();
  };
  // The link in the heading leads to the form even when both tiles are filled, which is how a
  // complete entry can still be changed.
  return (
    <>
      <View style={styles.line}>
        <Text style={styles.title}>{t.profile_my_university_and_major}</Text>
        <QvTouchableOpacity accessibilityRole="button" onPress={change}>
          <More text={t.profile_settings} />
        </QvTouchableOpacity>
      </View>
      <View style={styles.tiles}>
        <Tile
          image={institute?.logoUrl}
          text={slug && institute.name}
          otherwise={t.profile_set_university}
          onPress={openInstitute}
        />
        <Tile
          image={fosKey ? major.iconUrl : 'default_major'}
          text={fosKey && major.localizedName}
          otherwise={t.profile_set_major}
          onPress={openMajor}
        />
      </View>
    </>
  );
});

/**
 * Only draws the text and the arrow. The press belongs to the touchable around it, which may cover
 * the whole line or just this part.
 */
const More = ({ text }: { text: string }) => (
  <View style={styles.more}>
    <Text style={styles.moreText}>{text}</Text>
    <Icon name="angle-right" size={20} color={Colors.text_lv2} />
  </View>
);

interface TileProps {
  /**
   * Either an address from the account or the name of a bundled picture such as 'default_major';
   * imageSource takes both.
   */
  image?: string;
  text?: string;
  /**
   * Shown in place of a missing or empty text, in the grey and lighter style of something unset.
   */
  otherwise: string;
  onPress: () => void;
}

const Tile = ({ image, text, otherwise, onPress }: TileProps) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.tile}>
    <Image source={imageSource(image)} style={styles.logo} />
    <Text style={text ? styles.name : styles.unset} numberOfLines={3}>
      {text || otherwise}
    </Text>
  </QvTouchableOpacity>
);

/**
 * In more, the minimum height of 44 gives the settings link a comfortable area to press, as it is
 * the only content of its touchable. Both tiles have flex 1 and so share the width equally,
 * however long their names are.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageEdge,
    marginBottom: 12,
    paddingHorizontal: 15,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 48 },
  grade: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Colors.separatorGray },
  title: { ...texts.sectionTitle, flexShrink: 1 },
  prompt: { color: Colors.themeRed },
  reason: { ...texts.note, paddingBottom: 14, color: Colors.text_lv2 },
  text: texts.text,
  more: { flexShrink: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  moreText: { ...texts.text, flexShrink: 1, textAlign: 'right', color: Colors.text_lv2 },
  tiles: { flexDirection: 'row', gap: 10, paddingBottom: 14 },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    padding: 10,
    borderRadius: 4,
    backgroundColor: Colors.ground,
  },
  logo: { width: 32, height: 32, borderRadius: 16 },
  name: { ...texts.note, flex: 1, fontWeight: 'bold', color: Colors.text_lv1 },
  unset: { ...texts.note, flex: 1, color: Colors.text_lv2 },
});
