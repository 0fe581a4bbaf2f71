/*
 * Lets anything inside a page open one shared prompt about a service. `Consultation` hands its
 * state setter down through the context, a descendant calls it with a service's name, and the
 * prompt is drawn after the children with that name and the description found for the location.
 * Declining clears the name and so removes the prompt, while going on to the adviser leaves it
 * set.
 */
import { createContext, type ReactNode, useContext, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ConsultCard } from '#/cards/ConsultCard';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { serviceOf } from '#/data/content/services';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import type { InstituteLocation } from './kinds';

/**
 * The default does nothing, so a component that uses `useConsult` outside a `Consultation` still
 * draws, but its offer opens no prompt.
 */
const Context = createContext<(service: string) => void>(() => {});

/** Offers to talk with an adviser about a service, by its name. */
export const useConsult = () => useContext(Context);

/** A page on which services are offered. It is Chinese in both languages. */
export function Consultation({ location, children }: { location: InstituteLocation; children: ReactNode }) {
  // Undefined means that no prompt is open. The setter stays the same function between drawings,
  // so opening or closing the prompt does not redraw those who read the context.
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
    <ConsultCard width={280} onClose={close}>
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
    </ConsultCard>
  </Backdrop>
);

/**
 * Both buttons have the same border, and `red` changes only colours, so they stay equal in size.
 * Together they take 220 of the card's 280; its padding has to fit in the other 60.
 */
const styles = StyleSheet.create({
  title: { ...texts.sectionTitle, textAlign: 'center' },
  text: { ...texts.text, textAlign: 'center', color: Colors.text_lv3 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between' },
  button: {
    width: 110,
    height: 36,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Colors.text_low,
    alignItems: 'center',
    justifyContent: 'center',
  },
  red: { borderColor: Colors.themeRed, backgroundColor: Colors.themeRed },
  later: { color: Colors.text_lv3 },
  now: { color: '#fff' },
});
