import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { isIOS } from '#/core/platform';
import { Backdrop } from './Backdrop';
import { Spinner } from './Spinner';

interface Props {
  visible?: boolean;
  overlayColor?: string;
  /** Below the spinner. */
  textContent?: string;
}

/** Blocks the whole screen, back key included, while something runs that must not be left half done. */
export function LoadingOverlay({ visible = false, overlayColor = 'rgba(0, 0, 0, 0.25)', textContent }: Props) {
  useEffect(() => {
    // It would stay above the layer.
    if (isIOS && visible) Keyboard.dismiss();
  }, [visible]);

  const veil = { backgroundColor: overlayColor };
  const spinner = <Spinner plate text={textContent} />;
  if (!isIOS) {
    return (
      <Backdrop everywhere visible={visible} style={veil}>
        {spinner}
      </Backdrop>
    );
  }
  // No modal: iOS shows none over a covered screen, and of two that close at once it takes down only the upper one.
  return visible ? (
    <FullWindowOverlay>
      <View style={[styles.layer, veil]}>{spinner}</View>
    </FullWindowOverlay>
  ) : null;
}

const styles = StyleSheet.create({ layer: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
