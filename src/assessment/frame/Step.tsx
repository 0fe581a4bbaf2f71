import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { type Flow, showMenu } from './flow';

export interface StepProps {
  flow: Flow;
  /** How far the user has come, from 0 to 1. Without it there is no header. */
  progress?: number;
  /** The name of this part, below the progress. */
  header?: string;
  /** What the user is to do here. */
  title?: string;
  /** Of the bar: a back arrow and the menu, unless they say otherwise. */
  left?: ReactNode;
  right?: ReactNode;
  pageView?: string;
}

interface Props extends StepProps {
  /** Covers the screen and takes the back key. */
  busy?: boolean;
  /** Stays below the content. */
  bar?: ReactNode;
  children?: ReactNode;
}

/** The frame of each step: where the user is, and the menu to share or leave. */
export const Step = observer(({ flow, progress, header, title, left, right, pageView, busy, bar, children }: Props) => {
  const { uuid } = useAppState();
  usePageView(pageView);
  const menu = () => showMenu(flow, uuid);
  return (
    <NavigationView
      title={flow.title}
      left={left}
      right={right === undefined ? <RightItem titleContent={{ title: I18n.t.more }} handler={menu} /> : right}
    >
      {progress !== undefined && <Progress progress={progress} header={header} />}
      {title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.content}>{children}</View>
      {bar}
      <LoadingOverlay visible={busy} />
    </NavigationView>
  );
});

const Progress = ({ progress, header }: { progress: number; header?: string }) => (
  <View style={styles.header}>
    <View style={styles.progress}>
      <Text style={styles.figure}>{I18n.t.ceping_progress}</Text>
      <View style={styles.track}>
        <View style={[styles.fill, { width: BAR * progress }]} />
      </View>
      <Text style={[styles.figure, { color: Colors.highlighBlue }]}>{Math.round(100 * progress)}%</Text>
    </View>
    {header && <Text style={styles.part}>{header}</Text>}
  </View>
);

export const blue = '#4299f7';

/** Stands below a step, from edge to edge. */
export const StepBar = ({ children }: { children: ReactNode }) => <BottomBar style={styles.bar}>{children}</BottomBar>;

/** Back to the question or the step before. */
export const PreviousButton = ({ onPress }: { onPress?: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.previous}>
    <Icon name="angle-left" size={20} color="#fff" />
    <Text style={styles.nextText}>{I18n.t.previous_ability_qa}</Text>
  </QvTouchableOpacity>
);

interface NextBarProps {
  title?: string;
  onPress?: () => void;
  /** Also offers the way back. */
  onPrevious?: () => void;
}

/** Leads on from a step. */
export const NextBar = ({ title = I18n.t.ceping_next_step, onPress, onPrevious }: NextBarProps) => (
  <StepBar>
    {onPrevious && <PreviousButton onPress={onPrevious} />}
    <QvTouchableOpacity accessibilityRole="button" disabled={!onPress} onPress={onPress} style={styles.next}>
      <Text style={[styles.nextText, !onPress && styles.off]}>{title}</Text>
    </QvTouchableOpacity>
  </StepBar>
);

const BAR = 0.7 * screen.width;

const styles = StyleSheet.create({
  header: { paddingBottom: 15, borderBottomWidth: 0.5, borderColor: Colors.separatorGray },
  progress: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginHorizontal: 5,
    marginVertical: 15,
  },
  figure: { fontSize: 15, fontWeight: 'bold' },
  track: { width: BAR, height: 15, borderRadius: 4, backgroundColor: '#f4f4f4' },
  fill: { height: 15, borderRadius: 4, backgroundColor: Colors.highlighBlue },
  part: { paddingHorizontal: 10, textAlign: 'center', fontWeight: 'bold', color: Colors.text_lv2 },
  title: {
    ...texts.text,
    minHeight: 55,
    paddingHorizontal: 10,
    paddingVertical: 17,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.text_lv2,
    borderBottomWidth: 0.5,
    borderColor: Colors.separatorGray,
  },
  content: { flex: 1 },
  bar: { gap: 0, paddingHorizontal: 0, borderTopWidth: 0, backgroundColor: blue, overflow: 'hidden' },
  next: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  previous: { flexDirection: 'row', alignItems: 'center', gap: 5, width: 120, height: 50, paddingLeft: 15 },
  nextText: { fontSize: 16, fontWeight: 'bold', color: '#fff' },
  off: { opacity: 0.4 },
});
