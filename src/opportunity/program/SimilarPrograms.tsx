/*
 * Lists programmes as rows of name and institute that each open their own page. Nothing is drawn,
 * not even the title, when no row is left.
 */
import { StyleSheet, Text, View } from 'react-native';
import { openProgram } from '#/cards/ProgramItem';
import { Colors } from '#/core/colors';
import type { Program } from '#/data/content/program/Program';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { TitledCard } from '#/widgets/lists/TitledCard';

export function SimilarPrograms({ title, programs }: { title: string; programs: Program[] }) {
  // The docId is both the React key and what openProgram needs, so an entry without one is left
  // out: of one item without an id and one with 'p2', a single row remains. The check for an empty
  // list has to use this result and not the incoming programs.
  const known = programs.filter(({ docId }) => docId);
  return known.length ? (
    <TitledCard title={title}>
      {known.map(({ docId, name, instituteNameDisplay }) => (
        <QvTouchableOpacity key={docId} accessibilityRole="link" onPress={() => openProgram(docId)} style={styles.row}>
          <View style={styles.words}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text numberOfLines={1} style={styles.institute}>
              {instituteNameDisplay}
            </Text>
          </View>
          <Icon name="angle-right" size={20} color={Colors.text_lv3} />
        </QvTouchableOpacity>
      ))}
    </TitledCard>
  ) : null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  words: { flex: 1, gap: 2 },
  name: texts.rowTitle,
  institute: texts.note,
});
