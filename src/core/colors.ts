export const Colors = {
  /** What white cards lie on, on every page; also chips, and pictures still to come. No other light grey. */
  ground: '#f3f5f7',
  /** Every spinner that isn't on a coloured ground. */
  spinner: '#999',

  green: '#2dcc70',
  red: '#e54c3a',
  blue: 'rgb(0, 122, 255)',
  headerBgGray: '#f2f2f2',
  /** The accent of texts and backgrounds. */
  themeRed: '#eb5449',
  themeBlue: '#0099ff',
  hudBgBlack: 'rgba(0, 0, 0, 0.1)',
  separatorGray: '#e4e4e4',
  warningRed: '#cd7065',
  /** What lies under a pressed control. */
  tapEffectColor: '#D9D9D9',
  highlighBlue: '#50abf4',
  /** A teal, in spite of its name. */
  borderGray: '#3ecccb',
  backgroundGray: '#F2F2F2',
  unableBlue: '#b3dbff',
  linkBlue: '#50abf4',
  tag: '#24A8FF',
  disabledGray: '#ccc',

  globalYellow: '#FFC227',
  nationalGreen: '#26A69A',

  /** The two shares of a ratio: boys and girls, science and arts. */
  maleBlue: '#89d0ff',
  femaleRed: '#ff847b',

  paragraphGray: '#666',
  tagDeepBlue: '#428BCA',
  tagLightBlue: '#DDEEFF',
  cpTapEffectColor: '#f8f8f8',

  /** Degrees, by the service's keys. */
  high_school: '#7AC957',
  junior_college: '#1DADEA',
  bachelor: '#EB5449',
  master: '#3C5A96',
  doctorate: '#925BAA',

  /** Who studies at an institute. */
  undergradautes: '#fc8676',
  gradautes: '#89d0ff',
  foreignStudents: '#6a8abf',

  emerlandColor: '#2ECC71',
  alizarinColor: '#E74C3C',
  tangerineColor: '#F39C12',
  wetAsphaltColor: '#34495E',

  text_lv1: '#333',
  text_lv2: '#666',
  text_lv3: '#999',
  text_low: '#CCC',
};

/** A colour such as `#eb5449` or `#ccc` at an opacity from 0 to 1; colours in other forms stay as they are. */
export function translucent(color: string, opacity: number) {
  const parts = /^#(?:(..)(..)(..)|(.)(.)(.))$/.exec(color)?.slice(1).filter(Boolean);
  const values = parts?.map(part => Number.parseInt(part.padStart(2, part), 16));
  return values ? `rgba(${values.join(', ')}, ${opacity})` : color;
}
