/*
 * Shows who offers a programme: logo, name, a line of facts and, if there is one, a sentence. The
 * kind of the institute picks both the logo and the page that a press opens. Organizer draws the
 * card and leaves the labels and rankings to OrganizerFacts, which reads them from the same
 * programme.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Program } from '#/data/content/program/Program';
import { picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TagLabel } from '#/widgets/texts/TagLabel';

/** The pages of those who have one, by their kind. */
const pages: Record<string, ((slug: string) => Destination) | undefined> = {
  institute: slug => ({ routeName: 'institute', params: { slug, defaultTab: 'growth_resourcese' } }),
  company: slug => ({ routeName: 'company_detail', params: { slug } }),
};

/**
 * The keys must match the rankings that OrganizerFacts goes through, since each one looks up both
 * its picture here and its number in foreignInstituteInfo.
 */
const ranks = { qs: 'ic_qs', times: 'ic_times', usnews: 'ic_usnews' } as const;

/** Who offers a programme. */
export function Organizer({ title, program }: { title: string; program: Program }) {
  const { programInstitute: institute, instituteSlug: slug, instituteNameDisplay: name, oneSentence } = program;
  // Without a name the whole card goes, and with it the sentence, even if that is filled.
  if (!name) return null;
  // Undefined for a kind other than institute and company. The row is then disabled and has no
  // arrow, but still shows the logo and the facts.
  const page = pages[institute.kind];
  return (
    <TitledCard title={title}>
      <QvTouchableOpacity
        accessibilityRole="link"
        disabled={!page}
        onPress={() => page && NavigationService.navigate(page(slug))}
        style={styles.row}
      >
        <Image
          source={imageSource(institute.kind === 'company' ? institute.companyLogoUrl : institute.logoUrl)}
          resizeMode="contain"
          style={styles.logo}
        />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <OrganizerFacts program={program} />
        </View>
        {page && <Icon name="angle-right" size={20} color={Colors.text_lv3} />}
      </QvTouchableOpacity>
      {oneSentence !== '' && (
        <Text numberOfLines={2} style={styles.text}>
          {oneSentence}
        </Text>
      )}
    </TitledCard>
  );
}

/**
 * A position is described by its company facts, any other programme by the Chinese institute info.
 * Rankings are added for institutes that are not Chinese, whichever of the two lists was taken.
 */
function OrganizerFacts({ program }: { program: Program }) {
  const { isPosition, company, chineseInstituteInfo, foreignInstituteInfo, programInstitute } = program;
  // Trimming comes before the Set, so that ' A ' and 'A' count as one; an empty string is dropped.
  // This also keeps the facts unique as React keys.
  const facts = new Set((isPosition ? company : chineseInstituteInfo).map(fact => fact.trim()).filter(Boolean));
  // A ranking of 0 counts as none: with qs 75 and the others 0, a single picture with 75 is drawn.
  return (
    <View style={styles.facts}>
      {[...facts].map(fact => (
        <TagLabel key={fact} text={fact} style={styles.fact} textStyle={styles.small} />
      ))}
      {!programInstitute.isChineseInstitute &&
        (['qs', 'times', 'usnews'] as const)
          .filter(ranking => foreignInstituteInfo[ranking] > 0)
          .map(ranking => (
            <View key={ranking} style={styles.rank}>
              <Image source={picture(ranks[ranking])} />
              <Text style={styles.place}>{foreignInstituteInfo[ranking]}</Text>
            </View>
          ))}
    </View>
  );
}

/**
 * Long facts may shrink and the row wraps, so they stay inside the column between logo and arrow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 50, height: 50 },
  words: { flex: 1, gap: 4 },
  name: texts.rowTitle,
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  fact: { flexShrink: 1, marginRight: 0 },
  small: { fontSize: 12, lineHeight: 17 },
  rank: { flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: 6 },
  place: { ...texts.text, color: Colors.themeBlue },
  text: { ...texts.text, marginTop: 10, color: Colors.text_lv2 },
});
