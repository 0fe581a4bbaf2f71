/*
 * Draws the list rows for gifts and missions, along with the small price, stock and membership
 * marks. GiftRow and MissionRow both fill the same PointsRow, which lays out picture, badge and
 * title and leaves the line below to its children. A gift opens a web page by itself, while a
 * mission's press is left to the caller.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { settings } from '#/core/settings';
import { NativeGateway } from '#/core/shell';
import { picture } from '#/images/picture';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import type { Gift, Mission } from './models';

/**
 * MissionRow picks onPress and style from here for its own props, so a change to either reaches
 * its callers.
 */
interface RowProps {
  image?: string;
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  /** Lies on the picture's corner. */
  badge?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Something with a picture and a value in points. */
const PointsRow = ({ image, title, titleStyle, onPress, badge, style, children }: RowProps) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.row, style]}>
    <View>
      <Image source={{ uri: image }} style={styles.picture} />
      {badge}
    </View>
    <View style={styles.facts}>
      <Text style={[texts.text, titleStyle]} numberOfLines={2}>
        {title}
      </Text>
      {children}
    </View>
  </QvTouchableOpacity>
);

/**
 * The no-break space keeps number and unit on one line.
 */
export const Price = ({ points }: { points: number }) => <Text style={styles.price}>{`${points}\u00a0酱油`}</Text>;

/** How many are left, or why there is none to have. */
export function Stock({ gift: { closed, stock } }: { gift: Gift }) {
  // Closed goes first, so a closed gift shows its reason even when some stock is left.
  if (closed) return <Text style={[styles.pill, styles.closed]}>{closed.pill}</Text>;
  // The comparison gives false at zero, which React skips; a bare 0 would be rendered outside a
  // Text, which React Native does not allow.
  return stock > 0 && <Text style={[styles.pill, styles.left]}>{`仅剩${stock}件`}</Text>;
}

export const MemberBadge = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <Image source={picture('jili_tvj_icon')} />
  </View>
);

/** Opens the gift's page on the web site. */
export const GiftRow = ({ gift }: { gift: Gift }) => (
  <PointsRow
    image={gift.pictures[0]}
    title={gift.name}
    badge={gift.isForMembers && <MemberBadge style={styles.corner} />}
    onPress={() =>
      NativeGateway.openQvWebView(
        `${settings.siteHost}incentive_mall/commodity/detail/${encodeURIComponent(gift.id)}/?from=app-goodslist`,
      )
    }
  >
    <View style={styles.line}>
      <Price points={gift.points} />
      <Stock gift={gift} />
    </View>
  </PointsRow>
);

/**
 * The caller's props are spread first, so picture and title always come from the mission. A
 * mission without pictures gives an undefined uri, and the grey ground of the picture style shows
 * instead.
 */
export const MissionRow = ({
  mission: { pictures, title, points },
  ...row
}: { mission: Mission } & Pick<RowProps, 'onPress' | 'style'>) => (
  <PointsRow {...row} image={pictures[0]} title={title} titleStyle={{ fontWeight: 'bold' }}>
    <Text style={texts.note}>{`${points} 酱油`}</Text>
  </PointsRow>
);

/**
 * The corner style is placed against the View around the picture, so the badge sticks out 6 above
 * and 8 to the right. A pill's radius of 8 is half its line height of 16, which makes the ends
 * round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: pageEdge, marginTop: 16 },
  picture: { width: 90, height: 60, borderRadius: 4, backgroundColor: Colors.ground },
  corner: { position: 'absolute', top: -6, right: -8 },
  facts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: Colors.themeRed },
  pill: { paddingHorizontal: 6, borderRadius: 8, overflow: 'hidden', fontSize: 10, lineHeight: 16 },
  closed: { color: Colors.text_lv3, backgroundColor: Colors.ground },
  left: { fontWeight: 'bold', color: Colors.tag, backgroundColor: '#e8f5ff' },
});
