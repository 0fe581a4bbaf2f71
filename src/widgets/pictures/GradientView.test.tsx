/*
 * Loads the component as on an iOS phone and checks what reaches the native side.
 */
import { Phone } from '../../../simulator/phone';

test('the shell draws the gradient anew for each layout', async () => {
  // The platform is read while the module loads, so the phone must be in place before the
  // `require` calls below.
  jest.resetModules();
  globalThis.phone = new Phone({ os: 'ios', language: 'en', account: {} });
  const { fireEvent, render } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native/pure');
  const { GradientView } = require('./GradientView') as typeof import('./GradientView');

  const { root } = await render(<GradientView colors={['#ffb05d', '#f76b1c']} />);
  // Each colour arrives as a number with the opacity, ff, in front.
  expect(root!.props.colors).toEqual([0xffffb05d, 0xfff76b1c]);
  const layout = { x: 0, y: 0, width: 30, height: 20 };
  await fireEvent(root!, 'layout', { nativeEvent: { layout, target: 7 } });
  expect(phone.calls).toEqual([{ name: 'layoutComplete', args: [7, layout] }]);
});
