/*
 * Asks for the province of the exam and starts a run of the score assessment with it. The regions
 * fold out one at a time into radio lines, and the ticked province enables the bar's button.
 * Pressing that button loads the rules of the province, builds a fresh run from both and hands it
 * to the basic form as route params.
 */
import { useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet, Text, View } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { originRegions } from '#/data/content/regions';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { ClassLine, TickLine } from '../choice/lines';
import { NextBar } from '../frame/Step';
import { getRules } from './ProvinceRules';
import { newRun } from './run';
import { ScoreStep } from './ScoreStep';

/** Where the examinee sits the gaokao: each province has its own rules. */
export function ScoreOrigin() {
  // Region and province share one state, so a province can't stay ticked once another region is
  // opened.
  const [chosen, setChosen] = useState<{ region?: string; province?: string }>({});
  const { province: origin } = chosen;
  const next = useAction(async (province: string) => {
    // The rules come first because a new run needs them. If loading them throws, the navigation
    // below isn't reached and the user stays here with the province still ticked, free to try
    // again.
    const params = newRun(province, await getRules(province));
    NavigationService.navigate({ routeName: 'assessment_fenshu_basic_info', params });
  });
  // Called without a province when a region is opened, which clears the earlier tick: after 江苏,
  // opening 华北 leaves no province, and the bar loses its handler.
  function choose(region: string, province?: string) {
    // Animates the next layout change, so it has to come before the state update that folds the
    // lines.
    LayoutAnimation.easeInEaseOut();
    setChosen({ region, province });
  }
  return (
    <ScoreStep title="生源地" busy={next.busy} bar={<NextBar onPress={origin ? () => next.run(origin) : undefined} />}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.question}>您的高考地点是</Text>
        {originRegions.map(({ key, provinces }) => {
          const isOpen = key === chosen.region;
          return (
            <View key={key}>
              <ClassLine title={I18n.t[key]} isOpen={isOpen} onPress={() => isOpen || choose(key)} />
              {isOpen &&
                provinces.map(province => (
                  <TickLine
                    key={province.key}
                    role="radio"
                    isInner
                    title={province.name}
                    isTicked={province.key === chosen.province}
                    onPress={() => choose(key, province.key)}
                  />
                ))}
            </View>
          );
        })}
      </ScrollView>
    </ScoreStep>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  question: { ...texts.sectionTitle, marginVertical: 20, textAlign: 'center' },
});
