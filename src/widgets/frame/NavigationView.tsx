import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { StatusBar, type StatusBarStyle, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { IsTabShown } from '#/core/IsTabShown';
import { BOTTOM_INSET, isAndroid, isIOS, multiStyle, STATUSBAR_HEIGHT } from '#/core/platform';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { BackItem } from './barItems';
import { Spinner } from './Spinner';
import { texts } from './sharedStyles';

type Inset = 'always' | 'never';

interface Props {
  title?: string;
  /** Stands in the bar's middle when there is no title. Without items beside it, it has the whole bar. */
  center?: ReactNode;
  /** A back arrow by itself; `null` for none. */
  left?: ReactNode;
  right?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  options?: {
    headerVisible?: boolean;
    shadow?: boolean;
    /** Edges that are kept clear of the system's own bars, or not, whatever the rule. */
    forceInset?: { top?: Inset; bottom?: Inset };
  };
  scrollEnabled?: boolean;
  /** Covers the whole frame with a spinner, which takes the touches. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  barStyle?: StatusBarStyle;
  children?: ReactNode;
}

/** The frame of a screen: the bar, the content, and a busy layer over both. */
export function NavigationView({ options = {}, scrollEnabled, loading, style, children, ...header }: Props) {
  const edges = useContext(SafeAreaInsetsContext);
  const bottomInset = edges?.bottom ?? BOTTOM_INSET;
  const { top, bottom } = options.forceInset ?? {};
  // Lists and scroll views of iOS run on below the home indicator; Android's keys would hide what lies there.
  const clearBottom = bottom ? bottom === 'always' : isAndroid;
  const insets = {
    marginTop: top === 'always' ? STATUSBAR_HEIGHT : 0,
    marginBottom: clearBottom ? bottomInset : 0,
  };
  return (
    <View style={[styles.frame, style]}>
      {options.headerVisible !== false && <Header {...header} options={options} />}
      <View style={[styles.content, insets]}>
        <SafeAreaInsetsContext value={edges && clearBottom ? { ...edges, bottom: 0 } : edges}>
          {scrollEnabled ? (
            <KeyboardAwareScrollView
              style={styles.content}
              contentContainerStyle={{
                flexGrow: 1,
                paddingBottom: clearBottom || bottom === 'never' ? 0 : bottomInset,
              }}
              contentInsetAdjustmentBehavior="never"
              scrollIndicatorInsets={{ right: 0.1 }}
              keyboardDismissMode="on-drag"
              keyboardShouldPersistTaps="handled"
              overScrollMode="never"
            >
              {children}
            </KeyboardAwareScrollView>
          ) : (
            children
          )}
        </SafeAreaInsetsContext>
      </View>
      {loading && (
        <View style={styles.busy}>
          <Spinner plate />
        </View>
      )}
    </View>
  );
}

/** iOS asks the screen instead of `StatusBar`. All screens say "dark" by themselves. */
function useLightStatusBar(isLight: boolean) {
  const navigation = useContext(NavigationContext);
  useLayoutEffect(() => {
    if (!isIOS || !isLight) return undefined;
    navigation?.setOptions({ statusBarStyle: 'light' });
    return () => navigation?.setOptions({ statusBarStyle: 'dark' });
  }, [navigation, isLight]);
}

/** As wide as the back button. */
const SIDE = 44;

function Header({
  title,
  center,
  left = <BackItem />,
  right,
  headerStyle,
  options = {},
  barStyle = 'dark-content',
}: Props) {
  const isShown = useContext(IsTabShown);
  useLightStatusBar(isShown && barStyle === 'light-content');
  // A title stands in the middle, but gives way to a wider side, and a long one takes what room there is.
  const [leftWidth, setLeftWidth] = useState(SIDE);
  const [rightWidth, setRightWidth] = useState(SIDE);
  const hasSides = title || left || right;
  return (
    <View style={[styles.header, options.shadow !== false && styles.shadow, headerStyle]}>
      {isShown && <StatusBar barStyle={barStyle} />}
      {hasSides && (
        <>
          <View style={styles.side} onLayout={event => setLeftWidth(event.nativeEvent.layout.width)}>
            {left}
          </View>
          <View style={[styles.balance, { width: Math.max(0, rightWidth - leftWidth) }]} />
        </>
      )}
      <View style={styles.center}>
        {title ? (
          <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
            {title}
          </Text>
        ) : (
          center
        )}
      </View>
      {hasSides && (
        <>
          <View style={[styles.balance, { width: Math.max(0, leftWidth - rightWidth) }]} />
          <View style={[styles.side, styles.right]} onLayout={event => setRightWidth(event.nativeEvent.layout.width)}>
            {right}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: '#fff' },
  header: {
    flexDirection: 'row',
    height: 44 + STATUSBAR_HEIGHT,
    paddingTop: STATUSBAR_HEIGHT,
    backgroundColor: '#fff',
    zIndex: 1000,
  },
  shadow: multiStyle<ViewStyle>({
    ios: { shadowColor: '#000', shadowOffset: { width: 0, height: 4 }, shadowOpacity: 0.05, shadowRadius: 2 },
    android: { elevation: 4 },
  }),
  side: { minWidth: SIDE, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  // Gives up its width before the title does.
  balance: { flexShrink: 1e6 },
  center: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  title: texts.pageTitle,
  content: { flex: 1 },
  busy: {
    ...StyleSheet.absoluteFill,
    zIndex: 1001,
    elevation: 5,
    backgroundColor: 'rgba(0,0,0,.25)',
  },
});
