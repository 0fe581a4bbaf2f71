/*
 * Shows the experts of a tag on one scrolling page, in two groups: certified ones with an
 * introduction, then top answerers with their number of answers. Both lists arrive ready as props,
 * so nothing is loaded here. The groups share one row component, which opens the person's profile
 * when pressed.
 */
import { StyleSheet, Text } from 'react-native';
import { openProfile, PersonRow } from '#/cards/PersonRow';
import { Colors } from '#/core/colors';
import { plainText } from '#/core/plainText';
import { usePageView } from '#/core/usePageView';
import type { TagExpert } from '#/data/community/Tag';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { ExpandableText } from '#/widgets/texts/ExpandableText';

interface Props {
  /**
   * Goes into the name of the page view alone; it doesn't choose who is listed.
   */
  tagKey: string;
  /** Those whom the service has chosen, each with an introduction. */
  authenUsers: TagExpert[];
  /** Those who answer most, each with the number of answers. */
  unauthenUsers: TagExpert[];
}

/** Who knows much about a tag. */
export function GuruList({ tagKey, authenUsers, unauthenUsers }: Props) {
  // A group without people loses its heading too, so two empty lists leave just the title of the
  // page.
  const { t } = I18n;
  usePageView(`qa_tag_${tagKey}_hotuser`);
  return (
    <NavigationView title={t.tag_expert} scrollEnabled>
      {authenUsers.length > 0 && <Text style={styles.heading}>{t.qa_guru_list_certified_guru}</Text>}
      {authenUsers.map(one => (
        <Expert key={one.profile.uuid} expert={one} intro={plainText(one.intro)} />
      ))}
      {unauthenUsers.length > 0 && <Text style={styles.heading}>{t.qa_guru_list_top_answerers}</Text>}
      {unauthenUsers.map(one => (
        <Expert key={one.profile.uuid} expert={one} answers={`${t.qa_guru_intro_answers} ${one.repliedCount}`} />
      ))}
    </NavigationView>
  );
}

/**
 * Each group passes one of the two texts and leaves the other empty. An introduction that has no
 * text once its markup is gone is left out, so it takes no gap below the person.
 */
const Expert = ({ expert, answers = '', intro = '' }: { expert: TagExpert; answers?: string; intro?: string }) => (
  <QvTouchableOpacity accessibilityRole="link" style={styles.expert} onPress={() => openProfile(expert.profile)}>
    <PersonRow person={expert} lines={[answers]}>
      <Icon name="angle-right" size={20} color={Colors.text_low} />
    </PersonRow>
    {intro !== '' && <ExpandableText content={intro} unfoldedLineNumber={2} isNew />}
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  heading: { ...texts.sectionTitle, paddingTop: 20, paddingHorizontal: pageEdge },
  expert: {
    gap: 8,
    marginHorizontal: pageEdge,
    paddingVertical: 15,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
});
