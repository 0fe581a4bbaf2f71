/*
 * Lays out the icon sets in wrapping rows: font icons by name, AwesomeIcon with two icon families,
 * then the whole of SVG_ICONS with captions, and last a few SVG icons with a colour, size or
 * border. The third row is built from the table itself, so a new SVG icon shows up without a
 * change here.
 */
import { ScrollView, Text, View } from 'react-native';
import { AwesomeIcon, Icon } from '#/widgets/icons/Icon';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';

const names = ['angle-left', 'search', 'check-circle', 'circle-thin', 'heart', 'heart-o', 'share-square-o'] as const;
const lines = ['close', 'check', 'caret-right', 'question-circle', 'exclamation-circle', 'right'] as const;
/**
 * Without as const, flexDirection would widen to string, which the style types of React Native
 * reject.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 14, padding: 16, alignItems: 'center' } as const;

/**
 * In the captioned row an icon with a width of its own gets no size, and one whose width is absent
 * or 0 is given 20 by 20. The last row picks share, angle_right and home by name, so those keys
 * must stay in SVG_ICONS.
 */
export const Icons = () => (
  <ScrollView>
    <View style={row}>
      {names.map(name => (
        <Icon key={name} name={name} size={24} color="#333" />
      ))}
    </View>
    <View style={row}>
      {lines.map(name => (
        <AwesomeIcon key={name} type="AntDesign" IconProps={{ name, size: 24, color: '#999' }} />
      ))}
      <AwesomeIcon type="EvilIcons" IconProps={{ name: 'close', size: 24 }} />
    </View>
    <View style={row}>
      {Object.entries(SVG_ICONS).map(([name, icon]) => (
        <View key={name} style={{ alignItems: 'center', width: 74 }}>
          <SvgIcon icon={icon} size={icon.width ? undefined : { width: 20, height: 20 }} />
          <Text style={{ fontSize: 10, color: '#999' }}>{name}</Text>
        </View>
      ))}
    </View>
    <View style={row}>
      <SvgIcon icon={SVG_ICONS.share} color="#999" onPress={() => {}} />
      <SvgIcon icon={SVG_ICONS.angle_right} size={{ width: 8, height: 8 }} />
      <SvgIcon icon={SVG_ICONS.home} style={{ borderWidth: 1 }} />
    </View>
  </ScrollView>
);
