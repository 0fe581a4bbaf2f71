/*
 * Shows the kinds of bonus as a radio list and hands the ticked one to `onSelect` when the user
 * confirms. The choice lives here until then, so leaving in another way reports nothing.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { TickLine } from '../choice/lines';
import { NextBar } from '../frame/Step';
import { gaokaoBonuses } from './gaokaoBonuses';
import { ScoreStep } from './ScoreStep';

/** For what examinees can get extra points. */
export function BonusKinds({ onSelect }: { onSelect: (key: string, name: string) => void }) {
  const [chosen, choose] = useState<(typeof gaokaoBonuses)[number]>();
  // Without a choice this only goes back, and the caller keeps what it had. `onSelect` must not
  // navigate back itself, as that happens here.
  function confirm() {
    if (chosen) onSelect(chosen.key, chosen.name);
    NavigationService.goBack();
  }
  return (
    <ScoreStep title="加分类别" bar={<NextBar title="确认" onPress={confirm} />}>
      <ScrollView contentContainerStyle={{ paddingVertical: 8 }}>
        {gaokaoBonuses.map(bonus => (
          <TickLine
            key={bonus.key}
            role="radio"
            title={bonus.name}
            isTicked={bonus === chosen}
            onPress={() => choose(bonus)}
          />
        ))}
      </ScrollView>
    </ScoreStep>
  );
}
