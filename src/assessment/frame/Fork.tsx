/*
 * Lists the possible answers to a question as rows, each leading to a screen of its own. The step
 * keeps no answer itself: a press first lets the chosen way make its change and then navigates.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Step, type StepProps } from './Step';

/**
 * Text and bold part together make the key of a row, so no two ways may share both.
 */
interface Props extends StepProps {
  /** What the user can answer, what that changes, and where it leads. */
  ways: { text: string; bold?: string; change?: () => void; to: Destination }[];
}

/** A step that only asks which way to go on. */
export const Fork = ({ ways, ...step }: Props) => (
  <Step {...step}>
    <ScrollView showsVerticalScrollIndicator={false}>
      {ways.map(({ text, bold, change, to }) => (
        <QvTouchableHighlight
          key={text + bold}
          accessibilityRole="button"
          underlayColor={Colors.cpTapEffectColor}
          onPress={() => {
            // Runs before navigating, so what it sets at once is there for the next screen.
            // Nothing waits for work it leaves running.
            change?.();
            NavigationService.navigate(to);
          }}
          style={styles.row}
        >
          <Text style={texts.rowTitle}>
            {text}
            {bold && <Text style={styles.bold}>{bold}</Text>}
          </Text>
        </QvTouchableHighlight>
      ))}
    </ScrollView>
  </Step>
);

const styles = StyleSheet.create({
  row: {
    paddingVertical: 22,
    paddingHorizontal: 30,
    borderBottomWidth: 0.5,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  bold: { fontWeight: 'bold' },
});
