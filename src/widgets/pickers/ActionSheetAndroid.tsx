/*
 * Draws what the store `ActionSheet` holds: a card with the actions and, below it, a card with the
 * cancel button. A request to the store fills in the texts and the callback and raises the flag,
 * and the observer then renders the sheet. Pressing an action hides the sheet and hands its index
 * to the callback, while cancel and the backdrop only hide it.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET } from '#/core/platform';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ActionSheet } from './ActionSheet';

/** Draws the sheet of `ActionSheet` on Android. The main stack holds it once for the whole app. */
export const ActionSheetAndroid = observer(() => {
  // `hide` can be taken off the store because `autoBind` ties it to its object.
  const { isShowActionSheet, actionSheetOptions, hide } = ActionSheet;
  // Cutting from the end keeps each index equal to its place in the request: of Edit, Delete and
  // Cancel, the rows are 0 and 1.
  const actions = actionSheetOptions.slice(0, -1);

  function choose(index: number) {
    // Hiding comes first, so that a callback may open another sheet; in the other order this would
    // close the new one.
    hide();
    ActionSheet.actionSheetActions(index);
  }

  return (
    <Backdrop everywhere visible={isShowActionSheet} onClose={hide} style={styles.layer}>
      <ScrollView bounces={false} style={[styles.card, styles.actions]}>
        {actions.map((text, index) => (
          <QvTouchableOpacity
            key={text}
            accessibilityRole="button"
            style={index < actions.length - 1 && styles.line}
            onPress={() => choose(index)}
          >
            <Text style={styles.text}>{text}</Text>
          </QvTouchableOpacity>
        ))}
      </ScrollView>
      <View style={styles.card}>
        <QvTouchableOpacity accessibilityRole="button" onPress={hide}>
          <Text style={[styles.text, { fontWeight: 'bold' }]}>{actionSheetOptions.at(-1)}</Text>
        </QvTouchableOpacity>
      </View>
    </Backdrop>
  );
});

const styles = StyleSheet.create({
  layer: {
    alignItems: 'stretch',
    justifyContent: 'flex-end',
    paddingTop: 60,
    paddingBottom: BOTTOM_INSET,
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  actions: { flexGrow: 0 },
  card: {
    marginHorizontal: 10,
    marginBottom: 10,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#fff',
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  line: { borderBottomWidth: 1, borderColor: Colors.separatorGray },
  text: { ...texts.rowTitle, paddingVertical: 13, textAlign: 'center', color: Colors.blue },
});
