import { type ReactNode, useContext } from 'react';
import {
  ActivityIndicator,
  StatusBar,
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { NavigationService } from '#/core/navigation';
import { BOTTOM_INSET, isAndroid, multiStyle, STATUSBAR_HEIGHT } from '#/core/platform';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { BackItem } from './barItems';
import { QvTouchableOpacity } from './touchables';

type Component = { type?: 'default'; component?: ReactNode };
type Left = { type: 'goback'; routeKey?: string; tintColor?: string; onPress?: () => void } | Component;
type Right = { type: 'text'; text?: string; onPress?: () => void } | Component;
type None = false | null;
type Inset = 'always' | 'never';

interface Props {
  title?: string;
  /** Stands in the bar's middle when there is no title. */
  center?: ReactNode;
  left?: Left | None;
  right?: Right | None;
  options?: {
    headerVisible?: boolean;
    shadow?: boolean;
    /** Edges that are kept clear of the system's own bars, or not, whatever the rule. */
    forceInset?: { top?: Inset; bottom?: Inset };
    containerStyle?: {
      containerStyle?: StyleProp<ViewStyle>;
      leftContainerStyle?: StyleProp<ViewStyle>;
      centerContainerStyle?: StyleProp<ViewStyle>;
      rightContainerStyle?: StyleProp<ViewStyle>;
    };
  };
  scrollEnabled?: boolean;
  /** Covers the whole frame with a spinner, which takes the touches. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  headerContainerStyle?: StyleProp<ViewStyle>;
  headerCenterContainerStyle?: StyleProp<ViewStyle>;
  barStyle?: StatusBarStyle;
  children?: ReactNode;
}

/** The frame of a screen: the bar, the content, and a busy layer over both. */
export function NavigationView({ options = {}, scrollEnabled, loading, style, children, ...header }: Props) {
  const bottomInset = useContext(SafeAreaInsetsContext)?.bottom ?? BOTTOM_INSET;
  const { top, bottom } = options.forceInset ?? {};
  // Lists and scroll views of iOS run on below the home indicator; Android's keys would hide what lies there.
  const clearBottom = bottom ? bottom === 'always' : isAndroid;
  const insets = {
    paddingTop: top === 'always' ? STATUSBAR_HEIGHT : 0,
    paddingBottom: clearBottom ? bottomInset : 0,
  };
  return (
    <View style={[styles.frame, style]}>
      {options.headerVisible !== false && <Header {...header} options={options} />}
      <View style={[styles.content, insets]}>
        {scrollEnabled ? (
          <KeyboardAwareScrollView
            style={styles.content}
            contentContainerStyle={{ flexGrow: 1, paddingBottom: clearBottom || bottom === 'never' ? 0 : bottomInset }}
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
      </View>
      {loading && (
        <View style={styles.busy}>
          <ActivityIndicator color="#fff" />
        </View>
      )}
    </View>
  );
}

function Header({
  title,
  center,
  left,
  right,
  options = {},
  headerContainerStyle,
  headerCenterContainerStyle,
  barStyle = 'dark-content',
}: Props) {
  const slots = options.containerStyle ?? {};
  return (
    <View
      style={[styles.header, options.shadow !== false && styles.shadow, headerContainerStyle, slots.containerStyle]}
    >
      <StatusBar barStyle={barStyle} />
      <View style={[styles.side, slots.leftContainerStyle]}>{left && <LeftSlot {...left} />}</View>
      <View style={[styles.center, headerCenterContainerStyle, slots.centerContainerStyle]}>
        {title ? (
          <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
            {title}
          </Text>
        ) : (
          center
        )}
      </View>
      <View style={[styles.side, styles.right, slots.rightContainerStyle]}>{right && <RightSlot {...right} />}</View>
    </View>
  );
}

function LeftSlot(left: Left) {
  if (left.type !== 'goback') return left.component;
  const { routeKey, tintColor = '#333', onPress = () => NavigationService.goBack(routeKey) } = left;
  return <BackItem tintColor={tintColor} handler={onPress} />;
}

function RightSlot(right: Right) {
  if (right.type !== 'text') return right.component;
  if (!right.text) return null;
  return (
    <QvTouchableOpacity onPress={right.onPress} style={styles.textButton} accessibilityRole="button">
      <Text style={styles.text} numberOfLines={1}>
        {right.text}
      </Text>
    </QvTouchableOpacity>
  );
}

const text: TextStyle = { fontSize: 17, color: '#333' };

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
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  center: { flex: 3, alignItems: 'center', justifyContent: 'center' },
  title: { ...text, fontWeight: 'bold' },
  text,
  textButton: { height: 44, justifyContent: 'center', paddingLeft: 8, marginRight: 8 },
  content: { flex: 1 },
  busy: {
    ...StyleSheet.absoluteFill,
    zIndex: 1001,
    elevation: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.25)',
  },
});
