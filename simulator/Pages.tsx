import { type ReactNode, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  pages: Record<string, () => ReactNode>;
  /** The colour under pages that don't scroll by themselves. */
  ground?: string;
}

/** The pages of a gallery, under a bar with their names: `--press NAME` shows another than the first. */
export function Pages({ pages, ground }: Props) {
  const [name, show] = useState(Object.keys(pages)[0]!);
  const Page = pages[name]!;
  return (
    <View style={{ flex: 1 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '#333', gap: 10, padding: 6 }}>
        {Object.keys(pages).map(one => (
          <QvTouchableOpacity key={one} onPress={() => show(one)}>
            <Text style={{ color: one === name ? '#ff8' : '#fff' }}>{one}</Text>
          </QvTouchableOpacity>
        ))}
      </View>
      {ground ? (
        <ScrollView key={name} style={{ backgroundColor: ground }} contentContainerStyle={{ gap: 8 }}>
          <Page />
        </ScrollView>
      ) : (
        <View style={{ flex: 1 }}>
          <Page />
        </View>
      )}
    </View>
  );
}
