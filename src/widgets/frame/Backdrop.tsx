import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Layer, type LayerProps } from './Layer';
import { QvTouchableWithoutFeedback } from './touchables';

interface Props extends Pick<LayerProps, 'visible' | 'everywhere' | 'onShow'> {
  /** For the back key and a touch beside the content. Without it only the content closes the layer. */
  onClose?: () => void;
  /** Off: a touch beside the content does nothing. */
  outside?: boolean;
  /** Where the content stands: in the middle, unless it says otherwise. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Dims the whole screen under a card, a drawer or a sheet. */
export const Backdrop = ({ onClose, outside = true, style, children, ...layer }: Props) => (
  <Layer {...layer} onRequestClose={() => onClose?.()}>
    <View style={[styles.layer, style]}>
      <QvTouchableWithoutFeedback testID="backdrop" accessible={false} onPress={outside ? onClose : undefined}>
        <View style={StyleSheet.absoluteFill} />
      </QvTouchableWithoutFeedback>
      {children}
    </View>
  </Layer>
);

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
});
