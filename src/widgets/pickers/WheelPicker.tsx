import { observer } from 'mobx-react-lite';
import { memo, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type ColorValue, ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { useSteps } from '#/widgets/tabs/Steps';

export interface WheelItem {
  label: string;
  value: string | number;
}

export interface WheelRef {
  /** The row in the middle now, also while the wheel still turns. */
  readonly index: number;
  scrollToIndex: (index: number) => void;
}

type RenderItem = (item: WheelItem, index: number, selected: boolean) => ReactNode;

const renderLabel: RenderItem = ({ label }, _index, selected) => (
  <Text style={{ color: selected ? Colors.text_lv1 : Colors.text_lv3 }}>{label}</Text>
);

/** One turning wheel. The row in its middle is the selected one; a press on another row turns the wheel to it. */
export const WheelPicker = observer(
  ({
    dataSource,
    selectedIndex = 0,
    selectedValue,
    itemHeight = 30,
    wrapperHeight = 5 * itemHeight,
    highlightColor = Colors.text_lv1,
    style,
    renderItem = renderLabel,
    onValueChange,
    ref,
  }: {
    dataSource: WheelItem[];
    /** The row that is selected at first. */
    selectedIndex?: number;
    /** The wheel turns to this value's row whenever the row is another than it last reported. */
    selectedValue?: string | number;
    itemHeight?: number;
    wrapperHeight?: number;
    highlightColor?: ColorValue;
    style?: StyleProp<ViewStyle>;
    renderItem?: RenderItem;
    /** Called when the user has turned the wheel to another row and let go. */
    onValueChange?: (value: string | number, index: number) => void;
    ref?: Ref<WheelRef>;
  }) => {
    /** The row that the owner knows of. */
    const known = useRef(selectedIndex);
    const steps = useSteps('y', selectedIndex, {
      count: dataSource.length,
      size: itemHeight,
      onRest(index) {
        const item = dataSource[index];
        if (!item || index === known.current) return;
        known.current = index;
        onValueChange?.(item.value, index);
      },
    });
    const space = (wrapperHeight - itemHeight) / 2;

    useImperativeHandle(
      ref,
      () => ({
        get index() {
          return steps.index;
        },
        scrollToIndex(index) {
          known.current = index;
          steps.goTo(index);
        },
      }),
      [steps],
    );

    const wanted = dataSource.findIndex(({ value }) => value === selectedValue);
    useEffect(() => {
      if (wanted < 0 || wanted === known.current) return;
      known.current = wanted;
      steps.goTo(wanted);
    }, [steps, wanted]);

    return (
      <View style={[styles.wheel, { height: wrapperHeight }, style]}>
        <View style={[styles.band, { top: space, height: itemHeight, borderColor: highlightColor }]} />
        <ScrollView
          {...steps.scrolling}
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          snapToInterval={itemHeight}
          decelerationRate={0.6}
          contentContainerStyle={{ paddingVertical: space }}
        >
          {dataSource.map((item, index) => (
            <Row
              key={item.value}
              item={item}
              index={index}
              selected={index === steps.index}
              height={itemHeight}
              render={renderItem}
              onPress={steps.pick}
            />
          ))}
        </ScrollView>
      </View>
    );
  },
);

/** Only rows whose selection changes are drawn again while the wheel turns. */
const Row = memo(
  ({
    item,
    index,
    selected,
    height,
    render,
    onPress,
  }: {
    item: WheelItem;
    index: number;
    selected: boolean;
    height: number;
    render: RenderItem;
    onPress: (index: number) => void;
  }) => (
    <QvTouchableWithoutFeedback
      accessibilityRole="button"
      accessibilityState={{ selected }}
      onPress={() => onPress(index)}
    >
      <View style={[styles.row, { height }]}>{render(item, index, selected)}</View>
    </QvTouchableWithoutFeedback>
  ),
);

const styles = StyleSheet.create({
  wheel: { width: '100%', backgroundColor: '#fafafa', overflow: 'hidden' },
  band: {
    position: 'absolute',
    width: '100%',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  row: { alignItems: 'center', justifyContent: 'center' },
});
