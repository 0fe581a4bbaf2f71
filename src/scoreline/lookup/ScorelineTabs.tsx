/*
 * Shows the look-ups as tabs beside the candidate they apply to, all over one shared store. The
 * selected tab is local state, while kind and province are read from the store, so a candidate
 * confirmed on the form behind the title bar's right item redraws the screen. A new province also
 * reloads the offered batches and years, from which the filter fields take their options.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { TABBAR_HEIGHT } from '#/core/platform';
import { usePageView } from '#/core/usePageView';
import { picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTabNavigator, QvTabNavigatorItem } from '#/widgets/frame/QvTabNavigator';
import { texts } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import type { ScorelineStore, TabKey } from './ScorelineStore';
import { ScoreTab } from './ScoreTab';
import { tabs } from './tabs';

interface Props {
  /**
   * The same instance is handed to the candidate form on navigation, so what is confirmed there
   * shows here.
   */
  store: ScorelineStore;
  tab?: TabKey;
}

/** Four look-ups for one candidate. They are Chinese in both languages. */
export const ScorelineTabs = observer(({ store, tab = 'batch' }: Props) => {
  // `tab` counts for the first render alone; a later change of the prop doesn't move the
  // selection.
  const [selected, select] = useState(tab);
  const { page } = tabs[selected];
  const { kind, originPlace, offered } = store;
  const candidate = `${kind}、${originPlace}`;
  // Follows the selected tab; the reservation button reports the same page as its event.
  usePageView(page);
  // The province is the only variable of the request: going from 理科 to 文科 within one province
  // loads nothing again.
  useEffect(() => {
    offered.reload({ province: originPlace });
  }, [offered, originPlace]);
  return (
    <NavigationView
      title="高考分数线查询"
      right={
        <RightItem
          titleContent={{ title: candidate }}
          titleELement={
            <View style={styles.candidate}>
              <Text style={styles.text}>{candidate}</Text>
              <Icon name="edit" size={14} color={Colors.text_lv2} />
            </View>
          }
          handler={() => NavigationService.navigate({ routeName: 'scoreline_basic_info', params: { store } })}
        />
      }
      options={{ shadow: false, forceInset: { bottom: 'never' } }}
    >
      <QvTabNavigator>
        {(Object.keys(tabs) as TabKey[]).map(key => (
          <QvTabNavigatorItem
            key={key}
            title={tabs[key].title}
            selected={key === selected}
            renderIcon={() => <Image source={picture(tabs[key].icon)} />}
            onPress={() => select(key)}
          >
            <ScoreTab store={store} tab={key} look={tabs[key].look} />
          </QvTabNavigatorItem>
        ))}
      </QvTabNavigator>
      <ServiceReservationButton
        label="需要帮你分析高考分数？"
        isGuoNei
        from="scoreline"
        style={{ bottom: TABBAR_HEIGHT + 30 }}
        event={page}
      />
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  candidate: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...texts.note, color: Colors.text_lv2 },
});
