/*
 * Turns the threads and links that a tag's resource carries into titled groups of articles, and
 * draws them. `guidesOf` picks a builder by the tag's kind, lets it make the groups and drops
 * those without articles. `TagGuides` renders what is left in the same order, and a press on an
 * article opens the question with its id.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { TagKind } from '#/data/community/Tag';
import type { GuideLinkGroup, TagResource } from '#/data/community/TagResource';
import type { Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Guide {
  title: string;
  articles: { id: string; text: string }[];
}

/** Articles for all tags alike: the name of one would mislead. */
const common = ['EhF96smU4', 'EhGYIp4zJ', 'EhGrOj4XV', 'EhFb6jYPD'];

/**
 * Threads bring titles of their own, so no label is added to them.
 */
const fromThreads = (title: string, threads: Thread[]): Guide => ({
  title,
  articles: threads.map(thread => ({ id: thread.id, text: thread.title })),
});

/**
 * The tip "Exam & Scholarship" with the label "Jianglan" becomes "Exam & Scholarship-Jianglan篇" in
 * English. An article from `common` keeps its bare tip, and an empty tip stays empty instead of
 * turning into a lone suffix.
 */
const fromLinks = ({ title, data }: GuideLinkGroup, label: string): Guide => ({
  title,
  articles: data.map(({ lid, tip }) => ({
    id: lid,
    text: tip && !common.includes(lid) ? `${tip}-${label}${I18n.t.tag_article}` : tip,
  })),
});

/**
 * The `Record` type demands a builder for each `TagKind`, so a new kind won't compile until it has
 * one here. The order within a builder is the order on the page.
 */
const guides: Record<TagKind, (tag: TagResource, label: string) => Guide[]> = {
  field_of_study: tag => [
    fromThreads(I18n.t.tag_ncee_guide, tag.gaokaoThread),
    fromThreads(I18n.t.tag_newbies_guide, tag.newbieGuideThread),
    fromThreads(I18n.t.tag_expert_develop, tag.expertDevelopThread),
    fromThreads(I18n.t.tag_career_choice, tag.careerChoiceThread),
  ],
  institute: (tag, label) =>
    [tag.freshmanGuideIds, tag.xuebaGuideIds, tag.lifeGuideIds, tag.graduationGuideIds].map(group =>
      fromLinks(group, label),
    ),
  gaokao: (tag, label) =>
    [tag.gaokaoAfterwardIds, tag.gaokaoApplyIds, tag.gaokaoPreparationIds, tag.gaokaoQueryIds].map(group =>
      fromLinks(group, label),
    ),
  // No groups means that the tag page leaves out its tab for guides.
  other: () => [],
};

/** What the service's editors have put together for a tag; `label` is what the tag goes by. */
export const guidesOf = (tag: TagResource, label: string) =>
  guides[tag.kind](tag, label).filter(({ articles }) => articles.length > 0);

/**
 * An article's key joins id and text, so one thread can stand in a group twice under different
 * tips.
 */
export const TagGuides = ({ guides: shown }: { guides: Guide[] }) =>
  shown.map(({ title, articles }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and some have no title
    <View key={index} style={styles.guide}>
      <Text style={styles.title}>{title}</Text>
      {articles.map(({ id, text }) => (
        <QvTouchableOpacity
          key={`${id} ${text}`}
          accessibilityRole="link"
          style={styles.article}
          onPress={() => NavigationService.navigate({ routeName: 'question', params: { threadID: id } })}
        >
          <Text style={styles.text}>{text}</Text>
        </QvTouchableOpacity>
      ))}
    </View>
  ));

const styles = StyleSheet.create({
  guide: { paddingHorizontal: pageEdge, paddingTop: 16, gap: 8 },
  title: texts.sectionTitle,
  article: { minHeight: 44, justifyContent: 'center', padding: 12, borderRadius: 4, backgroundColor: Colors.ground },
  text: texts.text,
});
