import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

interface Props {
  /** A score out of five; each star stands for a whole point. */
  star?: number;
  starSize?: number;
  /** Of every star. */
  style?: StyleProp<TextStyle>;
  color?: string;
  /** The missing stars are outlined, not grey. */
  hollow?: boolean;
  /** Lets the user give a score. A press on the last given star takes it back: the score is 0. */
  onClick?: (score: number) => void;
  /** That press changes nothing. */
  isFinal?: boolean;
  /** A press opens a page. */
  opens?: boolean;
  /** What is rated. */
  label?: string;
}

const amber = '#F5A623';

export function StarRating({
  star = 0,
  starSize,
  style,
  color = amber,
  hollow,
  onClick,
  isFinal,
  opens,
  label = '',
}: Props) {
  const score = Math.floor(star);
  return (
    <View style={styles.row} accessible={!onClick} accessibilityLabel={`${score}/5`}>
      {[1, 2, 3, 4, 5].map(point => {
        const isMissing = point > score;
        return (
          <QvTouchableWithoutFeedback
            key={point}
            disabled={!onClick}
            accessibilityRole={opens ? 'button' : 'radio'}
            accessibilityLabel={`${label} ${point}`.trim()}
            onPress={() => onClick?.(point === score && !isFinal ? 0 : point)}
          >
            <View>
              <Icon
                name={isMissing && hollow ? 'star-o' : 'star'}
                size={starSize || 12}
                color={isMissing && !hollow ? Colors.separatorGray : color}
                style={style}
              />
            </View>
          </QvTouchableWithoutFeedback>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 3 } });
