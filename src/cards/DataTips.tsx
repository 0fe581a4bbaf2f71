import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { AwesomeIcon } from '#/widgets/icons/Icon';

/** Names the source of the ranks by major of institutes in China. */
export const DataTips = () => (
  <View style={styles.row}>
    <AwesomeIcon type="AntDesign" IconProps={{ name: 'exclamation-circle', size: 12, color: Colors.text_lv3 }} />
    <Text style={styles.text}>国内院校的专业排名数据来源于《中国教科评论网》</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...texts.note, flex: 1 },
});
