/*
 * Draws the cards that lead on from one opportunity: similar opportunities, the school behind it
 * and its fields of study. They share one small frame, and a press on an entry leaves for the page
 * of that entry. Nothing is fetched or stored here; the data comes in as props. A card without
 * data draws nothing, so the page around can place the cards without checking first.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { openOpportunity } from '#/cards/OpportunityItem';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Opportunity } from '#/data/content/opportunity/Opportunity';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { SectionCard } from '#/widgets/lists/SectionCard';
import { imageSource } from '#/widgets/pictures/imageSource';

type School = Opportunity['basic']['related_institute'];
type Field = Opportunity['basic']['related_field_of_studies'][number];

/**
 * Reads `styles` although that constant is set at the end of the module; this works because the
 * body runs at render, when the module has loaded.
 */
const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <SectionCard title={title} titleStyle={styles.title} style={styles.card}>
    {children}
  </SectionCard>
);

/**
 * The comparison matters: a bare `opportunities.length` would yield 0 for an empty list, and React
 * Native fails on a number drawn outside a Text, while `false` draws nothing. The line is a top
 * border from the second row on, so three rows have two lines.
 */
export const Similar = ({ opportunities }: { opportunities: Opportunity[] }) =>
  opportunities.length > 0 && (
    <Card title={I18n.t.opportunity_v2_relevant_opportunity}>
      {opportunities.map((one, index) => (
        <QvTouchableOpacity
          key={one.basic.id}
          accessibilityRole="link"
          onPress={() => openOpportunity(one)}
          style={[styles.row, index > 0 && styles.line]}
        >
          <Text style={styles.text}>{one.basic.name}</Text>
        </QvTouchableOpacity>
      ))}
    </Card>
  );

/**
 * Called without its object from here on, so `navigate` must not depend on `this`.
 */
const { navigate } = NavigationService;

/** A school's page and picture, by its kind. */
const kinds: Partial<Record<string, { open: (slug: string) => void; picture: (school: School) => string | null }>> = {
  institute: {
    open: slug => navigate({ routeName: 'institute', params: { slug } }),
    picture: school => school.logoUrl,
  },
  company: {
    open: slug => navigate({ routeName: 'company_detail', params: { slug } }),
    picture: school => school.companyLogoUrl,
  },
  high_school: {
    open: slug => navigate({ routeName: 'high_school_database', params: { slug } }),
    // With `||` an empty cover address gives way to the logo too, not just null.
    picture: school => school.coverUrl || school.logoUrl,
  },
};

/** The institute of an exchange is its target. */
export function SchoolCard({ school, isTarget }: { school: School; isTarget?: boolean }) {
  const { t } = I18n;
  const { kind, name, translatedName, slug } = school;
  // Without a name there is no card, whatever else is known of the school.
  if (!name) return null;
  // A kind outside the table gives undefined: the card still shows the names, but the press is
  // disabled and no picture address is passed on. An entry in `kinds` is enough to make a further
  // kind a link.
  const page = kinds[kind];
  const title = kind === 'institute' ? t.opportunity_v2_relevant_institute : t.opportunity_v2_relevant_company;
  return (
    <Card title={isTarget ? t.opportunity_v2_target_institute : title}>
      <QvTouchableOpacity
        accessibilityRole="link"
        disabled={!page}
        onPress={() => page?.open(slug)}
        style={styles.school}
      >
        <Image source={imageSource(page?.picture(school))} style={styles.picture} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.small}>
            {name}
          </Text>
          {translatedName !== '' && translatedName !== name && (
            <Text numberOfLines={1} style={[styles.small, { color: Colors.text_lv3 }]}>
              {translatedName}
            </Text>
          )}
        </View>
      </QvTouchableOpacity>
    </Card>
  );
}

/**
 * Draws the first six at most, so of eight fields the last two are left out. An empty list gives
 * `false`, and so no card.
 */
export const Fields = ({ fields }: { fields: Field[] }) =>
  fields.length > 0 && (
    <Card title={I18n.t.opportunity_v2_relevant_fos}>
      <View style={styles.fields}>
        {fields.slice(0, 6).map(({ fosKey, iconUrl, localizedName }) => (
          <QvTouchableOpacity
            key={fosKey}
            accessibilityRole="link"
            onPress={() => navigate({ routeName: 'field_of_study', params: { fosKey, defaultTab: 'opportunity' } })}
            style={styles.field}
          >
            <Image source={imageSource(iconUrl)} style={styles.picture} />
            <Text numberOfLines={3} style={[styles.small, { textAlign: 'center' }]}>
              {localizedName}
            </Text>
          </QvTouchableOpacity>
        ))}
      </View>
    </Card>
  );

/**
 * Three fields of 33.3% take 99.9% of a row and fit side by side. A gap between columns would
 * exceed the width and push the third down, hence only `rowGap`. The picture's radius is half its
 * side, which makes it a circle.
 */
const styles = StyleSheet.create({
  card: { padding: 16 },
  title: { ...texts.pageTitle, marginBottom: 8, color: '#2b333b' },
  row: { paddingVertical: 12 },
  line: { borderTopWidth: 1, borderColor: Colors.ground },
  text: texts.rowTitle,
  small: texts.text,
  school: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  picture: { width: 40, height: 40, borderRadius: 20 },
  names: { flex: 1 },
  fields: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  field: { width: '33.3%', paddingHorizontal: 1, alignItems: 'center', gap: 8 },
});
