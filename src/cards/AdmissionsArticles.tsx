/*
 * Lists one kind of a school's admissions articles in a titled card, folded to a given number of
 * rows. Each row shows a one-line title and at most two lines of excerpt, and a press opens the
 * article's own screen. Without articles the prompt takes the place of the list.
 */
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { InstituteZhaoshengInfo } from '#/data/content/institute/InstituteZhaoshengInfo';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { TitledCard } from '#/widgets/lists/TitledCard';

/**
 * Passed on unchanged to the article's screen, together with the school and the article's id.
 */
export type ArticleKind = 'rule' | 'plan' | 'brief' | 'special';

interface Props {
  /**
   * Heads the card and also goes along to the article's screen.
   */
  title: string;
  /**
   * Shown in the given order. Their ids serve as keys, so they must differ within one list.
   */
  articles: InstituteZhaoshengInfo[];
  /** How many show while the section is folded; all without it. */
  number?: number;
  /** Of the school. */
  slug: string;
  kind: ArticleKind;
  /** Stands in place of articles when there are none. */
  prompt?: string;
}

/** One kind of articles on how a school admits students. */
export const AdmissionsArticles = ({ title, articles, number, slug, kind, prompt }: Props) => (
  <TitledCard title={title}>
    {articles.length ? (
      <FoldableList
        startIndex={number}
        link={[I18n.t.read_more_zhaosheng, I18n.t.collapse]}
        contents={articles.map((article, index) => (
          <QvTouchableOpacity
            key={article.id}
            style={[styles.row, index > 0 && styles.separator]}
            onPress={() =>
              NavigationService.navigate({
                routeName: 'institute_admissions_detail',
                params: { slug, id: article.id, title, kind },
              })
            }
          >
            <Text style={styles.title} numberOfLines={1}>
              {article.title}
            </Text>
            <Text style={styles.text} numberOfLines={2}>
              {article.excerpt}
            </Text>
          </QvTouchableOpacity>
        ))}
      />
    ) : (
      <Text style={styles.text}>{prompt}</Text>
    )}
  </TitledCard>
);

/**
 * The separator is a top border that rows get from the second on, so no line appears above the
 * first or below the last.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 10, gap: 4 },
  separator: { borderTopWidth: 1, borderColor: Colors.separatorGray },
  title: { ...texts.text, fontWeight: 'bold' },
  text: { ...texts.text, color: Colors.text_lv2 },
});
