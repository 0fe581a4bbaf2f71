/*
 * Draws a company's logo, its name in at most two lines and up to three facts as chips. Facts that
 * are null or empty are filtered out, so they leave no blank chip. The text of a fact is also its
 * React key, so the facts of one company should differ. Nothing in the row reacts to touch by
 * itself.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import type { Company } from '#/data/content/institute/companies';
import { picture } from '#/images/picture';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TagLabel } from '#/widgets/texts/TagLabel';

interface Props {
  company: Company;
  /**
   * When it is left out, there is no arrow and the words take its room.
   */
  showAngleRight?: boolean;
}

/** A company in a list, which takes the presses. */
export const CompanyItem = ({ company, showAngleRight }: Props) => (
  <View style={styles.row}>
    <Image
      source={imageSource(company.companyLogoUrl)}
      defaultSource={picture('default_compony')}
      resizeMode="contain"
      style={styles.logo}
    />
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.name}>
        {company.name}
      </Text>
      <View style={styles.chips}>
        {[company.headquarters, company.specialties, company.size].filter(Boolean).map(fact => (
          <TagLabel key={fact} text={fact} style={styles.chip} textStyle={styles.small} />
        ))}
      </View>
    </View>
    {showAngleRight && <Icon name="angle-right" size={20} color={Colors.text_lv3} />}
  </View>
);

/**
 * `flex: 1` gives the words the width beside the logo, so long names wrap instead of pushing the
 * arrow out. A chip is never wider than its line, and with its own margin at 0 the gap of 6 alone
 * sets the distance.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 70,
    paddingVertical: 8,
    paddingHorizontal: pageEdge,
    backgroundColor: '#fff',
  },
  logo: { width: 50, height: 50 },
  words: { flex: 1, gap: 4 },
  name: texts.rowTitle,
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { maxWidth: '100%', marginRight: 0 },
  small: { fontSize: 12, lineHeight: 17 },
});
