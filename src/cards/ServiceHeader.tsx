import { StyleSheet, Text } from 'react-native';
import { serviceOf } from '#/data/content/services';
import { SectionCard } from '#/widgets/lists/SectionCard';

/** Tells above a consultation form what the service is that the user has tapped. */
export function ServiceHeader({ location, name }: { location: 'foreign' | 'chinese'; name: string }) {
  const service = serviceOf(location, name);
  return service ? (
    <SectionCard title={service.title} titleStyle={styles.title} style={styles.card}>
      <Text style={styles.text}>{service.desc}</Text>
    </SectionCard>
  ) : null;
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: 8 },
  title: { fontSize: 18 },
  text: { fontSize: 14, lineHeight: 20, color: '#999' },
});
