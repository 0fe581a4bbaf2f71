/*
 * Renders the charts and compares the numbers in the SVG elements with each other, since exact
 * positions depend on the width of the screen. The `pure` entry of the library does not unmount by
 * itself, so the hook after each test does.
 */
import { cleanup, render, screen } from '@testing-library/react-native/pure';
import { StyleSheet } from 'react-native';
import { BarRows } from '#/institute/information/BarRows';
import { ValueChart } from './ValueChart';

// These two stay real, so what is queued through them runs without moving the clock.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(cleanup);

const all = (type: string) => screen.root!.queryAll(element => element.type === type);

test('bars are as high as their values', async () => {
  const data = [10, 40, 0].map((value, index) => ({ label: `${index}`, value }));
  await render(<ValueChart type="bar" data={data} unit="%" withValues />);
  const [low, high, none] = all('RNSVGRect').map(({ props }) => Number(props.height));
  expect([high! / low!, none]).toEqual([4, 0]);
  // One is the number beside the axis, the other the value above the first bar.
  expect(screen.getAllByText('10%')).toHaveLength(2);
});

test('a line leaves a gap where a value is absent, on the scale that is given', async () => {
  const data = [10, undefined, 0, 20].map((value, index) => ({ label: `${index}`, value }));
  await render(<ValueChart type="line" data={data} scale={[0, 10, 20]} average={{ value: 15, label: 'Average' }} />);
  const [first, third, fourth] = all('RNSVGCircle').map(({ props }) => ({ x: props.cx, y: props.cy }));
  expect(all('RNSVGPath')[0]!.props.d).toBe(
    `M${first!.x} ${first!.y}M${third!.x} ${third!.y}L${fourth!.x} ${fourth!.y}`,
  );
  // The lines of the scale come first, from 0 up, and then the average: 15 lies halfway between 10
  // and 20.
  const heights = all('RNSVGLine').map(({ props }) => props.y1);
  expect(heights).toEqual([third!.y, first!.y, fourth!.y, (Number(first!.y) + Number(fourth!.y)) / 2]);
});

test('slanted names end within the chart', async () => {
  const data = ['北京', '信息传输与软件服务业', '教育', '信息传输与软件服务业'].map(label => ({ label, value: 1 }));
  await render(<ValueChart type="bar" data={data} slanted />);
  const slot = StyleSheet.flatten(screen.getAllByText('信息传输与软件服务业')[1]!.parent!.props.style);
  // Ten square characters of 11 each; at 30 degrees these 110 cover about 95 of the width.
  const length = 10 * 11;
  const end = slot.left + slot.width / 2 + length * Math.cos(Math.PI / 6);
  expect(Math.round(end)).toBeLessThanOrEqual(phone.window.width);
});

test('a count of one is no percentage, and nothing has no bar', async () => {
  await render(<BarRows data={['北京', '上海'].map((label, value) => ({ label, value }))} unit="人" />);
  expect(screen.getAllByText('1人')).toBeTruthy();
  // With 0 as the highest value and as the sum, a plain share would be 0 / 0, which is no width.
  await screen.rerender(<BarRows data={[{ label: '北京', value: 0 }]} />);
  expect(all('View').map(view => StyleSheet.flatten(view.props.style).width)).toContain('0%');
});
