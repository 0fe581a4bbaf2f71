import { composed, gql } from '#/core/documents';
import { orEmpty, RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { InstituteZhaoshengInfo } from './InstituteZhaoshengInfo';

class ArticleLists extends RecordModel {
  of(list: string) {
    return this.many(`${list}.items`, () => InstituteZhaoshengInfo);
  }
}

/**
 * What has been written on how an institute admits students: for each of these names the articles with its tag, and as
 * `teshu` those with none of the usual tags.
 */
export const admissionsArticles = (tags: Record<string, string>) =>
  query(
    'qa',
    orEmpty(ArticleLists),
    gql<{ tag: string }>`
      query getZhaoshengInfo($tag: String!) {
        qa {
          ${Object.entries(tags).map(
            ([name, tag]) => gql`
              ${composed([name])}: search(
                multiple_tags: ["qrvzhaosheng", $tag, ${composed([JSON.stringify(tag)])}], kind: "qrvzhaosheng",
                with_content: true, size: 100
              ) { items { title id content { excerpt } tag { tags { key } } } }
            `,
          )}
          teshu: search(
            multiple_tags: ["qrvzhaosheng", $tag], exclude_tags: "招生章程,招生计划,招生简章", kind: "qrvzhaosheng",
            with_content: true
          ) { items { title id content { excerpt } } }
        }
      }
    `,
  );
