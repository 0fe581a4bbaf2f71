import { Linking, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { tellFailure } from '#/core/useAction';
import { texts } from '#/widgets/frame/sharedStyles';

/** A full stop or a bracket behind it belongs to the sentence. */
const address = /((?:https?:\/\/|www\.)[\w.~:/?#@!$&'()*+,;=%-]*[\w/#=&%])/i;

/** Gives the links of an HTML text their addresses, which would go with the markup. */
export const withAddresses = (html: string) =>
  html.replace(
    /<a\b[^<>]*\bhref=["'](https?:[^"'<>]+)["'][^<>]*>([\s\S]*?)<\/a>/gi,
    (_link, url: string, words: string) => (address.test(words) ? url : `${words} ${url}`),
  );

const open = (url: string) => Linking.openURL(url.replace(/^www/i, 'http://www')).catch(tellFailure);

/** A text to read and to copy from. The web addresses in it open in the phone's browser. */
export const LinkedText = ({ text }: { text: string }) => (
  <Text selectable style={styles.text}>
    {text.split(address).map((part, index) =>
      index % 2 ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text stay where they are
        <Text key={index} accessibilityRole="link" onPress={() => open(part)} style={styles.link}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);

const styles = StyleSheet.create({
  text: texts.text,
  link: { color: Colors.themeBlue },
});
