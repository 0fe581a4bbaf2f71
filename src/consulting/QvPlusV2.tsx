/*
 * Shows one picture, chosen by language, above a bar whose button opens the contact dialog. Two
 * things can lie over the page: ContactCode, ruled by local state, and GuideMask, ruled by the
 * shared userState. The component is an observer so that it renders again when the observable
 * showQv it reads changes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { GuideMask } from '#/widgets/frame/GuideMask';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { ContactCode } from './ContactCode';

/** The home of the consulting service: what it does, and how to reach an adviser. */
export const QvPlusV2 = observer(({ canGoBack }: { canGoBack?: boolean }) => {
  const { userState } = useAppState();
  const [isAsked, setAsked] = useState(false);
  // The one name goes to both picture and fullWidth, so the size belongs to the picture that is
  // shown.
  const page = I18n.isChinese ? 'qvp_cn' : 'qvp_en';
  const { t } = I18n;
  // setQv is handed over as a bare function, so it has to work without being called on userState.
  // As in QvPlusV1, only canGoBack === false empties the left side.
  return (
    <NavigationView title={t.main_tab_plus} left={canGoBack === false ? null : undefined}>
      <ScrollView>
        <Image source={picture(page)} style={fullWidth(page)} />
      </ScrollView>
      <BottomBar style={styles.bar}>
        <QvTouchableOpacity accessibilityRole="button" style={styles.ask} onPress={() => setAsked(true)}>
          <Text style={styles.text}>{t.guanjia_ask}</Text>
        </QvTouchableOpacity>
      </BottomBar>
      <ContactCode visible={isAsked} onClose={() => setAsked(false)} />
      <GuideMask
        show={userState.showQv}
        callback={userState.setQv}
        img="qa_modal"
        title={t.qv_modal_title}
        content={t.qv_modal_content}
        button={t.modal_close}
      />
    </NavigationView>
  );
});

/**
 * The bar gives up its own padding and border so that the button, with flex 1, fills it from edge
 * to edge.
 */
const styles = StyleSheet.create({
  bar: { borderTopWidth: 0, paddingHorizontal: 0, backgroundColor: Colors.themeRed },
  ask: { flex: 1, height: 55, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, color: '#fff' },
});
