import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { usePageView } from '#/core/usePageView';
import { FormButton } from '#/widgets/buttons/FormButton';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { CascadePicker } from '#/widgets/pickers/CascadePicker';
import { OptionChips } from '#/widgets/pickers/OptionChips';
import type { ScorelineStore, TabKey } from './ScorelineStore';

const kinds = ['文科', '理科'].map(key => ({ key, title: key }));

const provinces = (
  '北京 天津 河北 山西 内蒙古 辽宁 吉林 黑龙江 上海 江苏 浙江 安徽 福建 江西 山东 河南 湖北 湖南 广东 广西 海南 重庆 四川 ' +
  '贵州 云南 西藏 陕西 甘肃 青海 宁夏 新疆'
)
  .split(' ')
  .map(name => ({ label: name, value: name }));

interface Props {
  store: ScorelineStore;
  /** Opens after a first visit's form. */
  tab?: TabKey;
}

/** Asks for what every look-up needs. Leaving it without "完成" changes nothing. It is Chinese in both languages. */
export function CandidateInfo({ store, tab }: Props) {
  const [kind, setKind] = useState(store.kind);
  const [originPlace, setOriginPlace] = useState(store.originPlace);
  const [isPicking, setPicking] = useState(false);
  usePageView('fenshuxian_home');

  const done = useAction(async () => {
    const isFirst = !store.originPlace;
    await store.remember({ kind, originPlace });
    if (isFirst) NavigationService.replace({ routeName: 'scoreline_tab', params: { store, tab } });
    else NavigationService.goBack();
  });
  return (
    <NavigationView title="高考分数线查询">
      <View style={styles.form}>
        <OptionChips
          title="选择文理分科"
          options={kinds}
          selected={kinds.find(({ key }) => key === kind)}
          onSelect={({ key }) => setKind(key)}
        />
        <Text style={styles.title}>生源地</Text>
        <QvTouchableOpacity accessibilityRole="button" style={styles.row} onPress={() => setPicking(true)}>
          <Text style={[styles.province, !originPlace && { color: Colors.text_lv3 }]}>
            {originPlace || '选择你的生源地'}
          </Text>
          <Icon name="angle-right" size={20} color={Colors.text_lv3} />
        </QvTouchableOpacity>
        <FormButton title="完成" disabled={!kind || !originPlace} onPress={done.run} />
      </View>
      <BottomSheet visible={isPicking} onClose={() => setPicking(false)}>
        <CascadePicker
          title="生源地"
          dataSource={[provinces]}
          onCancel={() => setPicking(false)}
          onOk={([province]) => {
            setOriginPlace(String(province));
            setPicking(false);
          }}
        />
      </BottomSheet>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  form: { padding: 20 },
  title: { fontSize: 14, color: Colors.text_lv2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  province: { fontSize: 16, color: Colors.text_lv1 },
});
