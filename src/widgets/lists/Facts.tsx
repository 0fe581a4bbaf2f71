import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { RecordModel } from '#/core/records';
import { screen } from '#/core/screen';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon, type IconName } from '#/widgets/icons/Icon';
import { GradientView } from '#/widgets/pictures/GradientView';
import { InfoRow } from './InfoRow';

/** Something that is known of a record. */
export interface Fact extends ComponentProps<typeof InfoRow> {
  /** Follows the value in small letters. */
  unit?: string;
  /** Explains the label in small letters. */
  note?: string;
  icon?: IconName;
  color?: string;
  /** Of a chip, from its left to its right. */
  colors?: string[];
  onPress?: () => void;
}

interface Options extends Omit<Fact, 'label' | 'value' | 'onPress'> {
  /** For numbers: how they are written. */
  format?: (value: number) => string;
  onPress?: (value: string) => void;
}

/** A label, the path of its value in the record or what reads it from there, and what else its row has. */
export type FactOf<R extends RecordModel = RecordModel> = [
  label: string,
  from: string | ((record: R) => ReactNode),
  options?: Options,
];

class Reader extends RecordModel {
  read(path: string) {
    const value = this.value(path);
    return typeof value === 'string' ? value.trim() : typeof value === 'number' && value;
  }
}

/** What a table finds in a record. Absent and empty values and 0 give no row. */
export function rows<R extends RecordModel>(record: R, table: FactOf<R>[]): Fact[] {
  const reader = new Reader(record.dict);
  return table.flatMap(([label, from, { format, onPress, ...options } = {}]) => {
    const value = typeof from === 'string' ? reader.read(from) : from(record);
    if (!value || (format && !Number(value))) return [];
    return {
      label,
      value: format ? format(Number(value)) : value,
      onPress: onPress && (() => onPress(String(value))),
      ...options,
    };
  });
}

const Rank = ({ value, label, note, color = '#F5A623', labelWidth = 84 }: Fact) => (
  <View style={styles.row}>
    <Text style={[styles.rank, { backgroundColor: color }]}>{value}</Text>
    <Text style={[styles.ranking, { minWidth: labelWidth }]}>{label}</Text>
    <Text style={styles.description}>{note}</Text>
  </View>
);

const IconRow = ({ icon, label, value, color = Colors.themeRed, onPress }: Fact) => (
  <View style={styles.row}>
    {icon && <Icon name={icon} size={18} color={color} style={styles.icon} />}
    <View style={styles.texts}>
      <Text style={styles.name}>{label}</Text>
      {value && <Text style={[styles.text, { color: onPress ? Colors.themeBlue : Colors.text_lv2 }]}>{value}</Text>}
    </View>
    {onPress && !value && <Icon name="angle-right" size={20} color={Colors.text_low} />}
  </View>
);

const Tile = ({ icon, value, unit, label, note, color = Colors.text_lv1 }: Fact) => (
  <>
    {icon && (
      <View style={[styles.circle, { borderColor: color }]}>
        <Icon name={icon} size={24} color={color} />
      </View>
    )}
    <Text style={[styles.figure, icon && styles.large, { color }]}>
      {value}
      {unit && <Text style={styles.small}>{unit}</Text>}
    </Text>
    <Text style={styles.caption}>{label}</Text>
    {note && <Text style={styles.small}>{note}</Text>}
  </>
);

const Chip = ({ label, value, colors = ['#FBC34A', '#F5A623'] }: Fact) => (
  <>
    <GradientView colors={colors} borderRadii={[2, 2, 2, 2]} style={styles.chip}>
      <Text style={styles.chipText}>{label}</Text>
    </GradientView>
    <Text style={[styles.text, styles.long]}>{value}</Text>
  </>
);

const Line = ({ label, value }: Fact) => (
  <>
    <Text style={[styles.text, styles.texts]}>{label}</Text>
    <Text style={styles.text}>{value}</Text>
  </>
);

interface Look {
  Row: ComponentType<Fact>;
  /** Rows that stand side by side. */
  wraps?: boolean;
  box?: ViewStyle;
  /** Every other row is shaded. */
  shaded?: boolean;
}

const looks = {
  /** The label in a column of its own. */
  value: { Row: InfoRow },
  /** A place in a ranking, which is the label. */
  rank: { Row: Rank },
  /** An icon, the label, and the value under it; a link without a value has an angle. */
  icon: { Row: IconRow },
  /** A large figure over its label, three in a row. */
  tile: { Row: Tile, wraps: true, box: { width: '33.3%', alignItems: 'center', marginBottom: 12 } },
  /** The label as a chip before the value. */
  chip: {
    Row: Chip,
    wraps: true,
    box: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8, marginRight: 12, marginBottom: 8 },
  },
  /** Lines of a table. */
  line: { Row: Line, shaded: true, box: { flexDirection: 'row', gap: 6, paddingHorizontal: 8, paddingVertical: 10 } },
} satisfies Record<string, Look>;

export interface FactsProps extends Pick<Fact, 'lines' | 'labelWidth' | 'color' | 'colors'> {
  rows: Fact[];
  look?: keyof typeof looks;
}

/** What is known of a record, in one of several looks. What all rows have in common is given once. */
export function Facts({ rows, look = 'value', ...common }: FactsProps) {
  const { Row, wraps, box, shaded }: Look = looks[look];
  return (
    <View style={wraps && styles.wrapping}>
      {rows.map((row, index) => {
        const Box = row.onPress ? QvTouchableOpacity : View;
        return (
          <Box
            key={row.label}
            style={[box, shaded && index % 2 === 0 && styles.shaded]}
            {...(row.onPress && { onPress: row.onPress, accessibilityRole: 'link' })}
          >
            <Row {...common} {...row} />
          </Box>
        );
      })}
    </View>
  );
}

const text = { fontSize: 14, lineHeight: 20 };

const styles = StyleSheet.create({
  wrapping: { flexDirection: 'row', flexWrap: 'wrap' },
  shaded: { backgroundColor: Colors.ground },
  row: { flexDirection: 'row', marginBottom: 12 },
  text: { ...text, color: Colors.text_lv1 },
  small: { ...texts.note, fontWeight: 'normal' },

  rank: { ...text, alignSelf: 'flex-start', minWidth: 34, paddingHorizontal: 4, textAlign: 'center', color: '#fff' },
  ranking: { ...text, marginHorizontal: 10, color: Colors.text_lv1 },
  description: { flex: 1, fontSize: 12, lineHeight: 20, color: Colors.text_lv3 },

  icon: { width: 22, marginRight: 12, lineHeight: 20, textAlign: 'center' },
  texts: { flex: 1 },
  name: { ...text, fontWeight: 'bold', color: Colors.text_lv2 },

  circle: {
    width: 50,
    height: 50,
    marginBottom: 8,
    borderWidth: 1,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // "748.00万" fits into a third of any screen.
  figure: { fontSize: Math.min(24, screen.width / 18), lineHeight: 32, fontWeight: 'bold' },
  large: { fontSize: 35, lineHeight: 42, fontWeight: 'normal' },
  caption: { ...text, textAlign: 'center', color: Colors.text_lv3 },

  chip: { paddingHorizontal: 6 },
  long: { flexShrink: 1 },
  chipText: { fontSize: 12, lineHeight: 20, fontWeight: 'bold', color: '#fff' },
});
