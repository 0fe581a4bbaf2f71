import { StyleSheet, Text, View } from 'react-native';
import { NavigationView } from './NavigationView';

/** Stands in for every screen that is still to come; it goes with the last of them. */
export function NotBuilt() {
  return (
    <NavigationView>
      <StillToCome />
    </NavigationView>
  );
}

/** The same for a tab, which has no way back. */
export const StillToCome = () => (
  <View style={styles.page}>
    <Text style={styles.text}>本页即将上线</Text>
    <Text style={styles.text}>This page is still to come</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { fontSize: 16, color: '#666' },
});
