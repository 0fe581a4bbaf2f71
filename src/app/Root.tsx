import { type ComponentProps, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { windowInsets } from '#/core/windowInsets';
import type { AppContainer } from './AppContainer';

type Props = ComponentProps<typeof AppContainer>;

/**
 * The root. Android may start the client before its window is laid out. Nothing that reads `core/platform` may load
 * until the system's bars are known, since styles take their heights over for good.
 */
export const Root = (props: Props) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <Client {...props} />
  </SafeAreaProvider>
);

function Client(props: Props) {
  const insets = useSafeAreaInsets();
  const [Container] = useState(() => {
    Object.assign(windowInsets, insets);
    return (require('./AppContainer') as typeof import('./AppContainer')).AppContainer;
  });
  return <Container {...props} />;
}
