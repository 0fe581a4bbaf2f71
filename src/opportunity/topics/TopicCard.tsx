/*
 * Draws one entry of a topic and tells whether it has anything to draw. Both exports look up a
 * table by entry.kind: hasContent asks it for an id, TopicCard for the card. A page filters its
 * entries with hasContent before it draws them, so the card functions can count on their own field
 * being filled.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { CaseCard, GaokaoCaseCard, openCase } from '#/cards/CaseCard';
import { InstituteItem } from '#/cards/InstituteItem';
import { openProgram, ProgramItem } from '#/cards/ProgramItem';
import { Colors } from '#/core/colors';
import { openLink } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import type { TopicEntry } from './OpportunityTopic';

/**
 * Both functions take the whole entry and pick out the field of their own kind, so they must be
 * reached through kinds[entry.kind] and never called with an entry of another kind.
 */
interface Kind {
  /** Empty when the service has sent nothing to show. */
  idOf: (entry: TopicEntry) => string;
  /** `isStill`: a card that takes no presses of its own. */
  card: (entry: TopicEntry, isStill?: boolean) => ReactNode;
}

/**
 * The Record type makes a new kind of entry a type error until it has a row here. Only program,
 * kase and tutorial heed isStill. Title and styles are declared further down, which works because
 * these functions run after the module has loaded.
 */
const kinds: Record<TopicEntry['kind'], Kind> = {
  ad: {
    idOf: entry => entry.id,
    card: ({ advertisement: { img_url: uri, url } }) => (
      <QvTouchableWithoutFeedback accessibilityRole="link" testID="advertisement" onPress={() => openLink(url)}>
        <Image source={{ uri }} style={styles.banner} />
      </QvTouchableWithoutFeedback>
    ),
  },
  institute: {
    idOf: ({ institute }) => institute.slug,
    card: ({ institute }) => (
      <InstituteItem
        institute={institute}
        whenTapped={({ slug }) => NavigationService.navigate({ routeName: 'institute', params: { slug } })}
      />
    ),
  },
  program: {
    idOf: ({ opportunity }) => opportunity.docId,
    card: ({ opportunity }, isStill) => (
      <ProgramItem program={opportunity} whenTapped={isStill ? undefined : openProgram} />
    ),
  },
  kase: {
    idOf: ({ kase }) => kase.id,
    card({ kase }, isStill) {
      const props = {
        caseStudy: kase,
        checklistReferer: 'theme',
        withAddToChecklist: !isStill,
        onPress: isStill ? undefined : openCase,
      } as const;
      // Both cards take the same props; the gaokao one is also told that it stands in a list.
      return kase.category === 'gaokao' ? <GaokaoCaseCard {...props} isListCard /> : <CaseCard {...props} />;
    },
  },
  thread: {
    idOf: ({ thread }) => thread.id,
    card: ({ thread: { id: threadID, title } }) => (
      <Title text={title} onPress={() => NavigationService.navigate({ routeName: 'question', params: { threadID } })} />
    ),
  },
  tutorial: {
    idOf: ({ tutorial }) => tutorial.id,
    card({ tutorial: { id: tutorialId, title } }, isStill) {
      const params = { tutorialId, checklistReferer: 'theme' } as const;
      const open = () => NavigationService.navigate({ routeName: 'tutorial', params });
      return <Title text={title} onPress={isStill ? undefined : open} />;
    },
  },
};

/**
 * Without onPress it is plain text: a tutorial drawn with isStill is disabled and is no control of
 * its own to a screen reader.
 */
const Title = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <QvTouchableHighlight
    disabled={!onPress}
    accessible={!!onPress}
    onPress={onPress}
    underlayColor={Colors.tapEffectColor}
  >
    <Text style={styles.title}>{text}</Text>
  </QvTouchableHighlight>
);

export const hasContent = (entry: TopicEntry) => kinds[entry.kind].idOf(entry) !== '';

/** What stands in one place of a topic. */
export const TopicCard = ({ entry, isStill }: { entry: TopicEntry; isStill?: boolean }) =>
  kinds[entry.kind].card(entry, isStill);

const styles = StyleSheet.create({
  banner: { height: 132 },
  title: { ...texts.sectionTitle, padding: pageEdge },
});
