/*
 * Puts the building blocks of an institute's page on one scrolling screen, fed with fixed sample
 * data. The same facts go through Section once for each look, so the looks can be compared, and
 * the figures below feed the shares to two kinds of chart. Everything sits inside Consultation,
 * which Service relies on. In the ratio bars the number and its text are written separately, as in
 * 0.54 and "54%", so they have to be changed together.
 */
import { ScrollView, Text, View } from 'react-native';
import { InstituteHeader } from '#/cards/InstituteHeader';
import { Institute } from '#/data/content/institute/Institute';
import { Consultation, useConsult } from '#/institute/Consultation';
import { BarRows } from '#/institute/information/BarRows';
import { RatioBar } from '#/widgets/charts/RatioBar';
import { ValueChart } from '#/widgets/charts/ValueChart';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import type { Fact } from '#/widgets/lists/Facts';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { InfoRow } from '#/widgets/lists/InfoRow';
import { Section, SubSection } from '#/widgets/lists/Section';

/**
 * Four copies of the sentence, for the row limited to lines={3}.
 */
const long = '江澜大学坐落在钱塘江畔，理工与人文并重，计算机和建筑学多年位居全国前列。'.repeat(4);
const institute = new Institute({ slug: 'cn.x', country: 'cn', wikipedia: { localized_name: { cn: '江澜大学' } } });
/**
 * Covers a large, a small, a tiny and a zero value; they add up to 50, not 100. Only the first can
 * be pressed. BarRows gets all four, while ValueChart gets slice(1), that is 12, 1 and 0.
 */
const shares = [
  { label: '信息传输、软件和信息技术服务业', value: 37, onPress: () => {} },
  { label: '教育', value: 12 },
  { label: '金融业', value: 1 },
  { label: '其他', value: 0 },
];

/**
 * Mixes the forms a fact can take: a number or a string as value, with or without unit, note,
 * colour and press handler. The order matters, because the "tile" look shows only the first two
 * and so leaves out the long web address.
 */
const facts: Fact[] = [
  { label: '两院院士', value: 16, icon: 'group', color: '#41a6c8', note: '(包含双聘院士)' },
  { label: '绿地面积', value: '1.23万', unit: '市亩', icon: 'tree' },
  { label: '官方网址', value: 'https://jianglan.example/', icon: 'home', onPress: () => {} },
];
/**
 * Each entry becomes a Section that uses the word as key, title and look. as const keeps the
 * literal types instead of widening them to string.
 */
const looks = ['value', 'icon', 'rank', 'tile', 'chip', 'line'] as const;

/**
 * A component of its own so that useConsult runs below Consultation. Institutes renders that
 * wrapper itself, so a hook called directly there would run outside it.
 */
function Service() {
  const consult = useConsult();
  return (
    <QvTouchableOpacity onPress={() => consult('转学')}>
      <Text>转学</Text>
    </QvTouchableOpacity>
  );
}

/** What the pages of institutes are made of. */
export const Institutes = () => (
  <Consultation location="foreign">
    <ScrollView style={{ backgroundColor: '#f2f2f2' }}>
      <InstituteHeader institute={institute} />
      <Section title="Facts" more={{ text: 'More', onPress: () => {} }}>
        <InfoRow label="历史文化" value={long} lines={3} separator />
        <InfoRow label="人数" value={1200} />
        <FoldableList link startIndex={1} contents={['A', 'B', 'C'].map(name => <InfoRow key={name} label={name} />)} />
        <Service />
      </Section>
      {looks.map(look => (
        <Section key={look} title={look} look={look} rows={look === 'tile' ? facts.slice(0, 2) : facts} />
      ))}
      <Section
        title="Links"
        look="icon"
        rows={[{ label: '校园电子地图', icon: 'location-arrow', onPress: () => {} }]}
      />
      <Section title="Figures">
        <SubSection title="Students">
          <RatioBar
            left={{ title: '男生', ratio: 0.54, ratioText: '54%', color: '#89d0ff' }}
            right={{ title: '女生', ratio: 0.46, ratioText: '46%', color: '#ff847b' }}
          />
          <RatioBar left={{ title: '录取率', ratio: 0.12, ratioText: '12%', color: '#2B8AEC' }} ground="#f2f2f2" />
        </SubSection>
        <BarRows data={shares} unit="%" />
        <View style={{ marginLeft: -20 }}>
          <ValueChart type="bar" withValues data={shares.slice(1)} unit="%" />
        </View>
      </Section>
    </ScrollView>
  </Consultation>
);
