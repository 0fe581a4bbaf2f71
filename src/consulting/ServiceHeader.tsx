/*
 * Looks up a service by location and name and shows its title and description on a card.
 */
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { serviceOf } from '#/data/content/services';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { SectionCard } from '#/widgets/lists/SectionCard';

/** Tells above a consultation form what the service is that the user has tapped. */
export function ServiceHeader({ location, name }: { location: 'foreign' | 'chinese'; name: string }) {
  const service = serviceOf(location, name);
  // A name that serviceOf doesn't find draws nothing, so the form below still works without a
  // header.
  return service ? (
    <SectionCard title={service.title} titleStyle={styles.title} style={styles.card}>
      <Text style={styles.text}>{service.desc}</Text>
    </SectionCard>
  ) : null;
}

const styles = StyleSheet.create({
  card: { padding: pageEdge, gap: 8 },
  title: { fontSize: 18 },
  text: { ...texts.text, color: Colors.text_lv3 },
});
