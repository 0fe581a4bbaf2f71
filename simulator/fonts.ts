import { Image } from 'react-native';

declare const require: (file: string) => number;

/** Phones bring the icons' fonts with the app; a browser has to fetch them. */
const fonts = {
  AntDesign: require('@react-native-vector-icons/ant-design/fonts/AntDesign.ttf'),
  EvilIcons: require('@react-native-vector-icons/evil-icons/fonts/EvilIcons.ttf'),
  FontAwesome: require('@react-native-vector-icons/fontawesome/fonts/FontAwesome.ttf'),
};

for (const [family, file] of Object.entries(fonts)) {
  document.fonts.add(new FontFace(family, `url(${Image.resolveAssetSource(file)!.uri})`));
}
