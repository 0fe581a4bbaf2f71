import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { gql } from '#/core/documents';
import { TABBAR_HEIGHT } from '#/core/platform';
import { query } from '#/core/requests';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { OnPicture } from '#/widgets/pictures/OnPicture';

const count = query(
  'dianping.list.page_info.count',
  Number,
  gql<{
    key: string;
    user_id: string;
    size: number;
    order_by: string;
    show_none_dianping: boolean;
    show_created_dianping: boolean;
  }>`
    query queryDianping(
      $key: String, $user_id: String, $size: Int!, $order_by: String!, $show_none_dianping: Boolean,
      $show_created_dianping: Boolean
    ) {
      dianping {
        list(
          key: $key, user_id: $user_id, size: $size, order_by: $order_by, show_none_dianping: $show_none_dianping,
          show_created_dianping: $show_created_dianping
        ) { items { id } page_info { count } }
      }
    }
  `,
);

/** How many reviews of high schools a user has written. */
export const countReviews = ({ user_id }: { user_id: string }) =>
  count({
    user_id,
    key: 'dianping:highschool',
    size: 1,
    order_by: 'created',
    show_none_dianping: true,
    show_created_dianping: true,
  });

interface Props {
  visible: boolean;
  config: {
    introContent: () => ReactNode;
    /** Explains the activity. */
    introRoute: () => void;
    joinRoute: () => void;
    entryTitle: string;
  };
  style?: StyleProp<ViewStyle>;
}

/** Fades out the end of a page that opens to those who have taken part in the activity. */
export const ReviewTask = ({ visible, config, style }: Props) =>
  visible && (
    <View style={[styles.overlay, style]}>
      <OnPicture name="task_desc_bg" style={styles.content}>
        <Image source={picture('task_lock')} />
        {config.introContent()}
        <QvTouchableOpacity accessibilityRole="link" onPress={config.introRoute} style={styles.link}>
          <Text style={styles.question}>什么是高考报考公益活动？</Text>
        </QvTouchableOpacity>
        <QvTouchableOpacity accessibilityRole="button" onPress={config.joinRoute} style={styles.button}>
          <Text style={styles.title}>{config.entryTitle}</Text>
        </QvTouchableOpacity>
      </OnPicture>
    </View>
  );

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 1, justifyContent: 'flex-end' },
  content: { alignItems: 'center', paddingTop: 14, paddingBottom: TABBAR_HEIGHT },
  link: { marginTop: 25 },
  question: { fontSize: 14, color: Colors.themeRed },
  button: {
    marginTop: 18,
    paddingVertical: 12,
    paddingHorizontal: 40,
    borderRadius: 2,
    backgroundColor: Colors.themeRed,
  },
  title: { fontSize: 16, color: '#fff' },
});
