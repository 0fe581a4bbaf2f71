import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { getSNSInstallationStatus } from '#/core/UMShare';
import { I18n } from '#/i18n/I18n';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { AgreementModal, type AgreementType } from '../AgreementModal';

const types: AgreementType[] = ['user_agreement', 'disclaimer_info'];

const english = {
  accept: 'read and agree',
  and: 'and',
  notice: 'By registering or logging in means you have read and agree',
  noticeAnd: '',
  user_agreement: '《User Agreement》',
  disclaimer_info: '《Privacy Policy》',
};
const chinese: typeof english = {
  accept: '阅读并同意',
  and: '和',
  notice: '注册/登录即代表您已阅读并同意',
  noticeAnd: '和',
  user_agreement: '《用户协议》',
  disclaimer_info: '《隐私政策》',
};
const words = () => (I18n.language === 'English' ? english : chinese);

/** A sentence that ends with the two agreements; each opens over the screen. */
function AgreementLinks({ and, style, children }: { and: string; style: StyleProp<TextStyle>; children: ReactNode }) {
  const [open, setOpen] = useState<AgreementType>();
  const [first, second] = types.map(type => (
    <Text key={type} accessibilityRole="link" style={styles.link} onPress={() => setOpen(type)}>
      {words()[type]}
    </Text>
  ));
  return (
    <>
      <Text style={[styles.text, style]}>
        {children}
        {first}
        {and}
        {second}
      </Text>
      {types.map(type => (
        <AgreementModal key={type} type={type} visible={type === open} toogle={() => setOpen(undefined)} />
      ))}
    </>
  );
}

/** Nobody gets an account without ticking this. */
export function AgreementCheck({ accepted, onChange }: { accepted: boolean; onChange: (accepted: boolean) => void }) {
  const { accept, and } = words();
  const toggle = () => onChange(!accepted);
  return (
    <View style={styles.row}>
      <QvTouchableOpacity
        accessibilityRole="checkbox"
        accessibilityLabel={accept}
        accessibilityState={{ checked: accepted }}
        hitSlop={10}
        onPress={toggle}
      >
        <Icon
          name={accepted ? 'check-circle' : 'circle-thin'}
          size={18}
          color={accepted ? Colors.themeRed : Colors.text_lv3}
        />
      </QvTouchableOpacity>
      <AgreementLinks and={and} style={styles.rowText}>
        <Text onPress={toggle}>{accept}</Text>
      </AgreementLinks>
    </View>
  );
}

/** Shows where one of the social apps is installed. */
export function SNSBoard() {
  const [isShown, setShown] = useState(false);
  const { notice, noticeAnd } = words();
  useEffect(() => {
    getSNSInstallationStatus().then(installed => setShown(Object.values(installed).includes(true)));
  }, []);
  return isShown ? (
    <AgreementLinks and={noticeAnd} style={[styles.notice, !I18n.isChinese && styles.narrow]}>
      {notice}
    </AgreementLinks>
  ) : null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 25, marginBottom: 40 },
  rowText: { flexShrink: 1, marginLeft: 8 },
  text: { fontSize: 11, lineHeight: 18, color: Colors.text_lv3 },
  link: { color: Colors.linkBlue },
  notice: { alignSelf: 'center', marginTop: 'auto', textAlign: 'center' },
  narrow: { maxWidth: screen.width * 0.7 },
});
