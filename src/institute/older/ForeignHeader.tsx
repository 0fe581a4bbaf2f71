/*
 * Draws the head of a foreign institute's page: the Chinese name with short fact labels, the
 * English name, the ranks, and on the right a heart to follow the institute. Names and ranks are
 * read straight from the institute, while the state of the heart and the handler for a press come
 * from useTagFollow. The component keeps no state of its own, and the heart takes no room unless
 * that hook offers it.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NativeGateway } from '#/core/shell';
import type { Tag } from '#/data/community/Tag';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { TagLabel } from '#/widgets/texts/TagLabel';
import { RankBadges } from './RankBadges';
import { useTagFollow } from './useTagFollow';

interface Props {
  institute: Institute;
  /** With it the user can follow the institute. */
  tag?: Tag;
  style?: StyleProp<ViewStyle>;
}

/** The names of a foreign institute with its ranks. */
export function ForeignHeader({ institute, tag, style }: Props) {
  const { t } = I18n;
  // An empty publicOrPrivate or campusSetting gets no label, since filter(Boolean) drops it. The
  // text of a fact is also its key, so the two have to differ.
  const { cnName, enName, publicOrPrivate, campusSetting, foreignInstituteRanking: ranks } = institute;
  // The callback only picks the toast: true thanks for following, false says goodbye.
  const { on, isOffered, press } = useTagFollow(institute, tag, wanted =>
    NativeGateway.toast(wanted ? t.successfully_followed : t.see_you_again),
  );
  return (
    <View style={[styles.row, style]}>
      <View style={styles.names}>
        <View style={styles.line}>
          <Text style={styles.name} numberOfLines={1}>
            {cnName}
          </Text>
          {[publicOrPrivate, campusSetting].filter(Boolean).map(fact => (
            <TagLabel key={fact} text={fact} />
          ))}
        </View>
        {enName !== '' && (
          <Text style={styles.small} numberOfLines={1}>
            {enName}
          </Text>
        )}
        {ranks.length > 0 && <RankBadges ranks={ranks.map(({ imgSource, value }) => [imgSource, value])} />}
      </View>
      {isOffered && (
        <QvTouchableOpacity
          style={styles.heart}
          onPress={press}
          accessibilityRole="button"
          accessibilityLabel={on ? t.unfollow : t.follow}
        >
          <Icon name={on ? 'heart' : 'heart-o'} size={22} color={Colors.themeRed} />
        </QvTouchableOpacity>
      )}
    </View>
  );
}

/**
 * The name may shrink beside the labels, but keeps at least 40% of the line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 8, backgroundColor: '#fff' },
  names: { flex: 1, gap: 6, paddingVertical: 10, paddingLeft: 20 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { ...texts.pageTitle, flexShrink: 1, minWidth: '40%', marginRight: 10 },
  small: { ...texts.text, color: Colors.text_lv3 },
  heart: { minWidth: 62, alignItems: 'center', justifyContent: 'center' },
});
