/*
 * Shows one admissions article of an institute or a high school, found by slug and id. SubPage
 * loads the answer, from which the shared link, the label of the page view and the content are
 * drawn. The institute can arrive without the article; the page then says that the content is
 * gone.
 */
import { StyleSheet, Text } from 'react-native';
import type { ArticleKind } from '#/cards/AdmissionsArticles';
import { SubPage } from '#/cards/SubPage';
import { Colors } from '#/core/colors';
import { settings } from '#/core/settings';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { HtmlView } from '#/widgets/web/HtmlView';
import { getArticle } from './queries';

/**
 * Goes into the HtmlView with the article's body, since the styles of React Native do not reach
 * into HTML.
 */
const css = `
  body { margin: 0; font-size: 14px; line-height: 20px; color: #666; }
  td, th { border-color: #ccc; }
`;

interface Props {
  /** Of an institute or a high school. */
  slug: string;
  id: string;
  /** Of the section in which the article stood. */
  title?: string;
  /**
   * Ends the label of the page view; without it the label stops at the underscore, as in
   * highschool_abc_admission_.
   */
  kind?: ArticleKind;
}

/**
 * Sharing depends on the article: without one, share returns nothing instead of reading fields
 * that are not there.
 */
export const AdmissionsArticle = ({ slug, id, title, kind }: Props) => (
  <SubPage
    title={title}
    request={getArticle}
    variables={{ slug, id }}
    institute={answer => answer.institute}
    share={({ article }) =>
      article && {
        title: article.title,
        text: article.excerpt,
        link: `${settings.siteHost}m_i-cn/${slug}_zs_${article.id}/`,
      }
    }
    view={({ institute }) =>
      `${institute.kind === 'high_school' ? 'highschool' : 'institute_in'}_${slug}_admission_${kind ?? ''}`
    }
  >
    {({ article }) =>
      article ? (
        <TitledCard title={article.title}>
          <HtmlView html={article.body} css={css} />
          <Text style={styles.source}>
            本信息来源于互联网（以各高校招生网对外公开的数据为主），经Quorvane整理，希望能在高考报考中为各位考生提供更多参考和帮助。请各位考生综合学校招生官网等各类信息进行报考。如有任何疑问请联系我们进行沟通。
          </Text>
        </TitledCard>
      ) : (
        <TitledCard>
          <Text style={styles.deleted}>{I18n.t['The content has been deleted']}</Text>
        </TitledCard>
      )
    }
  </SubPage>
);

const styles = StyleSheet.create({
  source: texts.note,
  deleted: { ...texts.text, color: Colors.text_lv3 },
});
