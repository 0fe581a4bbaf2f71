import { createContext, type ReactNode, useContext, useState } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { serviceOf } from '#/data/content/services';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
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

/** It stays while the adviser's page is open, which a modal would cover. */
const Prompt = ({ service, location, close }: { service: string; location: InstituteLocation; close: () => void }) => (
  <View style={styles.veil} accessibilityViewIsModal>
    <View style={styles.card}>
      <TouchableOpacity style={styles.close} onPress={close} accessibilityLabel={I18n.t.close}>
        <Icon name="close" size={16} color={Colors.text_lv3} />
      </TouchableOpacity>
      <Image source={picture('consult_chat_bubble')} />
      <Text style={styles.title}>立刻免费沟通-{service}</Text>
      <Text style={styles.text}>{serviceOf(location, service)?.desc}</Text>
      <View style={styles.buttons}>
        <TouchableOpacity style={styles.button} onPress={close}>
          <Text style={styles.later}>我再想想</Text>
        </TouchableOpacity>
        <TouchableOpacity
          style={[styles.button, styles.red]}
          onPress={() => NavigationService.navigate({ routeName: 'guanjia_info' })}
        >
          <Text style={styles.now}>立即咨询</Text>
        </TouchableOpacity>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 1001,
    elevation: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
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
  title: { marginTop: 16, fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: Colors.text_lv1 },
  text: { marginTop: 12, fontSize: 14, lineHeight: 20, textAlign: 'center', color: Colors.text_lv3 },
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
