import { createContext, type ReactNode, useContext, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { serviceOf } from '#/data/content/services';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import type { InstituteLocation } from './kinds';

const Context = createContext<(service: string) => void>(() => {});

/** Offers to talk with an adviser about a service, by its name. */
export const useConsult = () => useContext(Context);

/** A page on which services are offered. It is Chinese in both languages. */
export function Consultation({ location, children }: { location: InstituteLocation; children: ReactNode }) {
  const [service, setService] = useState<string>();
  return (
    <Context value={setService}>
      {children}
      {service && <Prompt service={service} location={location} close={() => setService(undefined)} />}
    </Context>
  );
}

/** It stays open below the adviser's page. */
const Prompt = ({ service, location, close }: { service: string; location: InstituteLocation; close: () => void }) => (
  <Backdrop onClose={close} outside={false}>
    <View style={styles.card}>
      <QvTouchableOpacity style={styles.close} onPress={close} accessibilityLabel={I18n.t.close}>
        <Icon name="close" size={16} color={Colors.text_lv3} />
      </QvTouchableOpacity>
      <Image source={picture('consult_chat_bubble')} />
      <Text style={styles.title}>立刻免费沟通-{service}</Text>
      <Text style={styles.text}>{serviceOf(location, service)?.desc}</Text>
      <View style={styles.buttons}>
        <QvTouchableOpacity style={styles.button} onPress={close}>
          <Text style={styles.later}>我再想想</Text>
        </QvTouchableOpacity>
        <QvTouchableOpacity
          style={[styles.button, styles.red]}
          onPress={() => NavigationService.navigate({ routeName: 'guanjia_info' })}
        >
          <Text style={styles.now}>立即咨询</Text>
        </QvTouchableOpacity>
      </View>
    </View>
  </Backdrop>
);

const styles = StyleSheet.create({
  card: { width: 280, padding: 22, paddingTop: 30, alignItems: 'center', borderRadius: 8, backgroundColor: '#fff' },
  close: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { ...texts.sectionTitle, marginTop: 16, textAlign: 'center' },
  text: { ...texts.text, marginTop: 12, textAlign: 'center', color: Colors.text_lv3 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between', marginTop: 20 },
  button: {
    width: 110,
    height: 36,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: '#ccc',
    alignItems: 'center',
    justifyContent: 'center',
  },
  red: { borderColor: Colors.themeRed, backgroundColor: Colors.themeRed },
  later: { color: Colors.text_lv3 },
  now: { color: '#fff' },
});
