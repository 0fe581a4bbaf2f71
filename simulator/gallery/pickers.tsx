/*
 * Shows the filter menu, the cascading picker in a bottom sheet and the action sheet on one
 * screen. Made-up rows and option trees feed them, and whatever is chosen is written to one shared
 * line of text. The bottom sheet is driven by a single state that holds both whether it is open
 * and which data it shows.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { ActionSheetAndroid } from '#/widgets/pickers/ActionSheetAndroid';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { CascadePicker } from '#/widgets/pickers/CascadePicker';
import { FilterMenu } from '#/widgets/pickers/FilterMenu';
import { OptionGroupClass } from '#/widgets/pickers/options';

/**
 * Labels count from 1 and values from 0: rows('Day', 7) runs from "Day 1" with value "Day0" to
 * "Day 7" with value "Day6".
 */
const rows = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => ({ label: `${name} ${index + 1}`, value: `${name}${index}` }));

/**
 * Three shapes of data: one column, two independent columns, and one whose rows carry their own
 * next column. The first country leads to 2 rows, the fourth to 5, and the fifth to none, so the
 * picker must cope with a branch that ends early.
 */
const columns = {
  provinces: [rows('Province', 31)],
  times: [rows('Day', 7), rows('Hour', 12)],
  places: [
    rows('Country', 5).map((country, n) => ({ ...country, next: n === 4 ? undefined : rows(country.label, n + 2) })),
  ],
};

function groups() {
  const { t } = I18n;
  const leaves = (name: string, count: number) =>
    Array.from({ length: count }, (_, index) => ({ title: `${name} ${index + 1}`, key: `${name}${index}` }));
  // The branches differ in depth on purpose of the data: none, two steps, and three under 'deep'.
  // The 40 leaves make a list long enough to scroll.
  const fields = new OptionGroupClass([
    { title: t.all_majors, key: '' },
    { title: t.fos_category_social_sciences, key: 'social', next: leaves('Sociology', 6) },
    { title: t.fos_category_natural_sciences, key: 'natural', next: leaves('Physics', 40) },
    { title: 'Three steps', key: 'deep', next: [{ title: 'Second', key: 's', next: leaves('Third', 3) }] },
  ]);
  // Keys count from 0, so this selects the leaf titled "Sociology 2".
  fields.setSelectedByLastKey('Sociology1');
  const kinds = new OptionGroupClass([{ title: 'A heading', key: '', noTouchable: true }, ...leaves('Kind', 30)]);
  // The heading takes index 0, so index 2 is "Kind 2".
  kinds.setSelectedByIndexes([2]);
  return [fields, kinds];
}

export function Pickers() {
  // Passing the function itself runs it on the first render only. The groups carry their
  // selection, so building them again on each render would lose what was chosen.
  const [options] = useState(groups);
  // Undefined means closed. The picker is still given the provinces then, so its data source is
  // never undefined.
  const [open, setOpen] = useState<keyof typeof columns>();
  const [answer, setAnswer] = useState('');
  const { t } = I18n;
  const sheet = () =>
    ActionSheet.choose([
      { text: t.share, run: () => setAnswer('share'), destructive: true },
      { text: t.leave, run: () => setAnswer('leave') },
    ]);

  return (
    <View style={{ flex: 1, paddingTop: STATUSBAR_HEIGHT, backgroundColor: '#eee' }}>
      <FilterMenu options={options} onSelectedChanged={(option, place) => setAnswer(`${option.title}, ${place}`)} />
      {Object.keys(columns).map(name => (
        <QvTouchableOpacity key={name} onPress={() => setOpen(name as keyof typeof columns)}>
          <Text style={{ padding: 12 }}>{name}</Text>
        </QvTouchableOpacity>
      ))}
      <QvTouchableOpacity onPress={sheet}>
        <Text style={{ padding: 12 }}>actions</Text>
      </QvTouchableOpacity>
      <Text style={{ padding: 12 }}>{answer}</Text>
      <BottomSheet visible={open !== undefined} onClose={() => setOpen(undefined)}>
        <CascadePicker
          title={open}
          dataSource={columns[open ?? 'provinces']}
          onCancel={() => setOpen(undefined)}
          onOk={values => {
            setAnswer(values.join(', '));
            setOpen(undefined);
          }}
        />
      </BottomSheet>
      <ActionSheetAndroid />
    </View>
  );
}
