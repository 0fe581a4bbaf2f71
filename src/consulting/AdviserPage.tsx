/*
 * Shows a tall picture that scrolls under a fixed button, with a dialog for getting in touch. The
 * button sets isAsked, the only state here; ContactCode is drawn from it and resets it through
 * onClose.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ContactCode } from './ContactCode';

/** What an adviser does for students, and how to reach one. */
export function AdviserPage() {
  const [isAsked, setAsked] = useState(false);
  // The button stands outside the ScrollView, so it keeps its place at the bottom while the
  // picture moves.
  return (
    <NavigationView title={I18n.t.guanjia_info}>
      <ScrollView>
        <Image source={picture('home_guanjia_info')} style={styles.picture} />
      </ScrollView>
      <QvTouchableOpacity style={styles.button} onPress={() => setAsked(true)} accessibilityRole="button">
        <Text style={styles.buttonText}>{I18n.t.guanjia_ask}</Text>
      </QvTouchableOpacity>
      <ContactCode visible={isAsked} onClose={() => setAsked(false)} />
    </NavigationView>
  );
}

/**
 * The height keeps the picture's 750 to 2108 proportions: a screen 375 wide gives 1054. The button
 * reaches 60 up from the bottom (20 + 40), so a margin of 80 lets the picture's end scroll clear
 * of it.
 */
const styles = StyleSheet.create({
  picture: { width: screen.width, height: (screen.width * 2108) / 750, marginBottom: 80 },
  button: {
    position: 'absolute',
    bottom: 20,
    alignSelf: 'center',
    width: '91%',
    height: 40,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E0574B',
  },
  buttonText: { ...texts.rowTitle, color: '#fff' },
});
