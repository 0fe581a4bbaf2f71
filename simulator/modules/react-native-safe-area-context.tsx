/*
 * Serves safe-area insets and the frame straight from the phone object. They are read once on
 * loading, so later changes to the window don't reach the frame.
 */
import { createContext, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

const { insets, window } = phone;
const frame = { x: 0, y: 0, ...window };

export const initialWindowMetrics = { insets, frame };
export const SafeAreaInsetsContext = createContext(insets);
export const SafeAreaFrameContext = createContext(frame);
export const useSafeAreaInsets = () => insets;
export const useSafeAreaFrame = () => frame;
/**
 * Adds no context of its own: consumers get the contexts' default values, with or without a
 * provider.
 */
export const SafeAreaProvider = ({ children }: { children?: ReactNode; initialMetrics?: unknown }) => children;
export const SafeAreaListener = SafeAreaProvider;
export const SafeAreaConsumer = SafeAreaInsetsContext.Consumer;

type Edge = keyof typeof insets;

export function SafeAreaView({
  edges = ['top', 'right', 'bottom', 'left'],
  style,
  ...rest
}: ViewProps & { edges?: Edge[] }) {
  // Edges left out get 0. The caller's style comes later, so its own paddingTop replaces the
  // inset.
  const inset = (edge: Edge) => (edges.includes(edge) ? insets[edge] : 0);
  return (
    <View
      {...rest}
      style={[
        {
          paddingTop: inset('top'),
          paddingRight: inset('right'),
          paddingBottom: inset('bottom'),
          paddingLeft: inset('left'),
        },
        style,
      ]}
    />
  );
}
