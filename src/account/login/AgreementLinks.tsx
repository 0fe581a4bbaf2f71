/*
 * Builds sentences that end with links to the two agreements, and opens the chosen one over the
 * screen. One shared component holds the links and the modals; the tick box for log-in and the
 * notice about social apps each put their own beginning before it. The tick itself belongs to the
 * caller, while the notice decides for itself whether it appears.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AgreementModal, type AgreementType } from '#/cards/AgreementModal';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { getSNSInstallationStatus } from '#/core/UMShare';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { authEdge } from '../form/AuthPage';

/**
 * There must be exactly two, since the sentence takes them apart as first and second with one
 * joining word between. Their order is the order on screen.
 */
const types: AgreementType[] = ['user_agreement', 'disclaimer_info'];

const english = {
  accept: 'read and agree',
  and: 'and',
  notice: 'By registering or logging in means you have read and agree',
  noticeAnd: '',
  user_agreement: '《User Agreement》',
  disclaimer_info: '《Privacy Policy》',
};
/**
 * Typed by the English table, so a phrase missing here fails to compile.
 */
const chinese: typeof english = {
  accept: '阅读并同意',
  and: '和',
  notice: '注册/登录即代表您已阅读并同意',
  noticeAnd: '和',
  user_agreement: '《用户协议》',
  disclaimer_info: '《隐私政策》',
};
/**
 * A function rather than a constant, so the language is read at each render and not once when the
 * module loads.
 */
const words = () => (I18n.language === 'English' ? english : chinese);

interface LinksProps {
  /**
   * The joining word is passed in because the two sentences don't share one: `accept` goes with
   * `and`, `notice` with `noticeAnd`.
   */
  and: string;
  size?: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sentence that ends with the two agreements; each opens over the screen. */
function AgreementLinks({ and, size = 13, style, children }: LinksProps) {
  // One value serves both modals, so at most one is visible, and undefined closes it.
  const [open, setOpen] = useState<AgreementType>();
  const [first, second] = types.map(type => (
    <TextButton
      key={type}
      role="link"
      title={words()[type]}
      color={Colors.linkBlue}
      size={size}
      onPress={() => setOpen(type)}
      style={styles.close}
    />
  ));
  // Both modals stay mounted and only `visible` changes, which lets the sheet slide out when it
  // closes.
  return (
    <View style={[styles.sentence, style]}>
      {children}
      {first}
      <Text style={[styles.text, { fontSize: size }]}>{and}</Text>
      {second}
      {types.map(type => (
        <AgreementModal key={type} type={type} visible={type === open} toogle={() => setOpen(undefined)} />
      ))}
    </View>
  );
}

/** Nobody gets an account without ticking this. */
export function AgreementCheck({ accepted, onChange }: { accepted: boolean; onChange: (accepted: boolean) => void }) {
  const { accept, and } = words();
  return (
    <AgreementLinks and={and} style={styles.check}>
      <QvTouchableOpacity
        accessibilityRole="checkbox"
        accessibilityState={{ checked: accepted }}
        onPress={() => onChange(!accepted)}
        style={[styles.tick, styles.close]}
      >
        <Icon
          name={accepted ? 'check-circle' : 'circle-thin'}
          size={20}
          color={accepted ? Colors.themeRed : Colors.text_lv2}
        />
        <Text style={styles.text}>{accept}</Text>
      </QvTouchableOpacity>
    </AgreementLinks>
  );
}

/** At this size the 28 letters of the Chinese notice fit into one line. */
const oneLine = Math.min(12, (screen.width - 2 * pageEdge) / 28);

/** Shows where one of the social apps is installed. */
export function SNSBoard() {
  // Starts hidden, so nothing shows until the installation status has arrived.
  const [isShown, setShown] = useState(false);
  const { notice, noticeAnd } = words();
  useEffect(() => {
    // A single app reported as exactly `true` is enough; other values count as not installed.
    getSNSInstallationStatus().then(installed => setShown(Object.values(installed).includes(true)));
  }, []);
  const isChinese = I18n.language !== 'English';
  // The Chinese notice shrinks on narrow screens: 28 letters at size 12 need 336 points between
  // the page edges, and with only 308 the size becomes 11. The English one may wrap, so it keeps
  // 12.
  const size = isChinese ? oneLine : 12;
  return isShown ? (
    <AgreementLinks and={noticeAnd} size={size} style={[styles.notice, isChinese ? styles.wide : styles.narrow]}>
      <Text style={[styles.text, { fontSize: size }]}>{notice}</Text>
    </AgreementLinks>
  ) : null;
}

/**
 * `wide` replaces the page's side padding of `authEdge` by `pageEdge`, which gives the notice the
 * width that `oneLine` reckons with. Changing one of them alone can break the line. The automatic
 * top margin of `notice` pushes it to the foot of the page.
 */
const styles = StyleSheet.create({
  sentence: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  /** Lines of a sentence stand closer than the heights of their links. */
  close: { marginVertical: -7 },
  text: { flexShrink: 1, fontSize: 13, textAlign: 'center', color: Colors.text_lv2 },
  // A second line begins under the words, not under the tick.
  check: { marginTop: 17, marginBottom: 37, paddingLeft: 28 },
  tick: { marginLeft: -28, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  notice: { marginTop: 'auto', justifyContent: 'center' },
  wide: { marginHorizontal: pageEdge - authEdge },
  narrow: { alignSelf: 'center', width: 0.7 * screen.width },
});
