/*
 * Shows an agreement from the shared app state, a spinner while it is being fetched, or a button
 * that fetches it again.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { useAppState } from '#/core/useAppState';
import { Spinner } from '#/widgets/frame/Spinner';
import { texts } from '#/widgets/frame/sharedStyles';
import { NetworkErrorRetryView } from '#/widgets/lists/emptyViews';
import type { AgreementType } from './AgreementModal';

/** Nobody agrees to a blank page: a text that hasn't come is asked for again. */
export const AgreementText = observer(({ type }: { type: AgreementType }) => {
  const { agreement } = useAppState();
  // Undefined until the agreements have come. An empty text counts as missing too, and leads to
  // the spinner or the retry.
  const text = agreement.value?.[type];
  if (text) return <Text style={styles.text}>{text}</Text>;
  return agreement.refreshing ? <Spinner /> : <NetworkErrorRetryView whenTappedRetry={() => agreement.reload()} />;
});

const styles = StyleSheet.create({
  text: texts.reading,
});
