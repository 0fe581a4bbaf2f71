import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { type PictureName, picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import type { InstituteKind } from './kinds';

interface TileProps {
  label: string;
  icon: PictureName;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const Tile = ({ label, icon, onPress, style }: TileProps) => (
  <QvTouchableOpacity style={[styles.tile, style]} onPress={onPress} accessibilityRole="button">
    <Image source={picture(icon)} style={styles.icon} />
    <Text style={styles.label}>{label}</Text>
  </QvTouchableOpacity>
);

/** A tool that opens nothing is a service, about which the user can be advised. */
export type Tool = [label: string, icon: PictureName, open?: () => void];

interface Props {
  tools: Tool[];
  kind: InstituteKind;
  /** Offers advice about a service, by its name. */
  consult: (service: string) => void;
}

/** Tools and services, two in a row. */
export const ToolTiles = ({ tools, kind, consult }: Props) => (
  <View style={styles.tiles}>
    {tools.map(([label, icon, open]) => (
      <Tile
        key={label}
        label={label}
        icon={icon}
        onPress={() => {
          if (open) return open();
          Analytics.sendGAIEvent('operation', kind.action, `intend_${label}`);
          consult(label);
        }}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12, marginBottom: 12 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '48%',
    minHeight: 40,
    // Seven characters fit into half of a small phone.
    paddingHorizontal: 4,
    gap: 4,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.separatorGray,
  },
  icon: { width: 20, height: 20 },
  label: { ...texts.text, flex: 1 },
});
