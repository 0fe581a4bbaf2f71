import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useBackKey } from '#/core/useBackKey';
import { BackItem } from '#/widgets/frame/barItems';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { NetworkErrorRetryView } from '#/widgets/lists/emptyViews';
import { blue, NextBar, PreviousButton, Step, StepBar, type StepProps } from '../frame/Step';

export interface Question<Key extends string | number = string> {
  key: string;
  title: string;
  options: { key: Key; title: string }[];
}

interface Props<Key extends string | number> extends Omit<StepProps, 'title'> {
  question?: Question<Key> | null;
  /** The keys of what is highlighted or, with `onNext`, ticked. */
  picked: readonly Key[];
  onPick: (key: Key) => void;
  /** Back to the question before: by the button below the answers, the arrow of the bar and Android's back key. */
  onPrevious?: () => void;
  /** On from several ticks: the button that takes the other one's place. */
  onNext?: () => void;
  /** Something has failed: this takes the place of the answers. */
  onRetry?: () => void;
  busy?: boolean;
}

/** One question with its answers. It keeps nothing: `ServiceQuestions` and `LocalQuestions` lead through many. */
export function QuestionView<Key extends string | number>(props: Props<Key>) {
  const { question, picked, onPick, onPrevious, onNext, onRetry, busy, ...step } = props;
  useBackKey(() => (onPrevious ? onPrevious() : false));
  const bar = onNext ? (
    <NextBar onPress={onNext} />
  ) : (
    onPrevious && (
      <StepBar>
        <PreviousButton onPress={onPrevious} />
      </StepBar>
    )
  );
  return (
    <Step
      left={onPrevious && <BackItem handler={onPrevious} />}
      {...step}
      title={onRetry ? undefined : question?.title}
      busy={busy}
      bar={bar}
    >
      {onRetry ? (
        <NetworkErrorRetryView whenTappedRetry={onRetry} />
      ) : (
        <ScrollView key={question?.key}>
          {question?.options.map(({ key, title }) => {
            const isPicked = picked.includes(key);
            const isHighlighted = isPicked && !onNext;
            return (
              <QvTouchableHighlight
                key={key}
                accessibilityRole={onNext ? 'checkbox' : 'button'}
                accessibilityState={onNext && { checked: isPicked }}
                underlayColor={Colors.tapEffectColor}
                onPress={() => onPick(key)}
              >
                <View style={[styles.answer, isHighlighted && styles.highlighted]}>
                  <Text style={[styles.text, isHighlighted && styles.highlightedText]}>{title}</Text>
                  {isPicked && onNext && <Icon name="check" size={16} color={blue} />}
                </View>
              </QvTouchableHighlight>
            );
          })}
        </ScrollView>
      )}
    </Step>
  );
}

const styles = StyleSheet.create({
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 22,
    paddingHorizontal: 30,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  highlighted: { backgroundColor: Colors.highlighBlue },
  text: { ...texts.rowTitle, flex: 1 },
  highlightedText: { color: '#fff' },
});
