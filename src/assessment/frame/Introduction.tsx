/*
 * Lays out the opening screen of an assessment from the words and the picture that the caller
 * hands in. Titles, blocks with their tips, any children and the picture scroll together, while
 * the start button stays in the bar of the step. A press runs the caller's start through the
 * action hook, whose busy flag goes to the step.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useAction } from '#/core/useAction';
import { type PictureName, picture } from '#/images/picture';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import type { Flow } from './flow';
import { ShareAssessment } from './ShareAssessment';
import { NextBar, Step } from './Step';

interface Props {
  /**
   * Goes to the step, and its kind also to the default share button.
   */
  flow: Flow;
  /**
   * Each stands on a line of its own and is its own key, so they must differ, as must the block
   * titles and the tips within a block.
   */
  titles: string[];
  blocks: { icon: 'you_will_get' | 'need_time'; title: string; tips: string[] }[];
  /** Between the tips and the picture. */
  children?: ReactNode;
  /**
   * Renamed to "name" inside, where "picture" is the imported function that looks it up.
   */
  picture: PictureName;
  /** In place of the share button. */
  right?: ReactNode;
  pageView?: string;
  /** The screen is covered meanwhile, and a failure is told. */
  onStart: () => unknown;
}

/** The first screen of an assessment: what it gives, and how long it takes. */
export function Introduction({
  flow,
  titles,
  blocks,
  children,
  picture: name,
  right = <ShareAssessment kind={flow.kind} />,
  pageView,
  onStart,
}: Props) {
  // The button calls this without arguments, so the press event does not reach it.
  const { run, busy } = useAction(onStart);
  return (
    <Step
      flow={flow}
      right={right}
      pageView={pageView}
      busy={busy}
      bar={<NextBar title="开始测评" onPress={() => run()} />}
    >
      <ScrollView showsVerticalScrollIndicator={false}>
        <View style={styles.words}>
          <View style={styles.titles}>
            {titles.map(title => (
              <Text key={title} style={styles.title}>
                {title}
              </Text>
            ))}
          </View>
          {blocks.map(({ icon, title, tips }) => (
            <View key={title} style={styles.block}>
              <View style={styles.row}>
                <SvgIcon icon={SVG_ICONS[icon]} color="#333" />
                <Text style={styles.heading}>{title}</Text>
              </View>
              {tips.map(tip => (
                <View key={tip} style={styles.row}>
                  <View style={styles.bullet} />
                  <Text style={styles.tip}>{tip}</Text>
                </View>
              ))}
            </View>
          ))}
          {children}
        </View>
        <Image source={picture(name)} style={[fullWidth(name), styles.picture]} />
      </ScrollView>
    </Step>
  );
}

/**
 * The gap between the words also sets the children apart. A tip takes the rest of its row, so long
 * text wraps beside the bullet, not under it.
 */
const styles = StyleSheet.create({
  words: { gap: 30, marginTop: 40, marginLeft: 45, marginRight: 15 },
  titles: { gap: 4 },
  title: { fontSize: 24, fontWeight: 'bold', color: Colors.text_lv1 },
  block: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  heading: { fontSize: 16, fontWeight: 'bold', color: Colors.text_lv1 },
  bullet: { width: 6, height: 6, marginLeft: 3, borderWidth: 1, borderRadius: 3, borderColor: Colors.text_lv1 },
  tip: { flex: 1, lineHeight: 20, color: Colors.text_lv1 },
  picture: { marginTop: 50 },
});
