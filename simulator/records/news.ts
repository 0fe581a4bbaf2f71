/*
 * Turns the world's news into records and keeps each reader's reaction to them. Reactions are not
 * written to the item but kept as marks in the service, which newsItem reads afresh for each
 * record, so a vote shows the next time the item is fetched.
 */
import { campus } from '../drawing';
import { finds, type SampleRecord, type Samples } from '../samples';
import type { Service } from '../service';
import type { News } from '../world';
import { paragraphs } from './posts';

export function newsItem(one: News, service: Service): SampleRecord {
  // A like adds one to the stored points only in the record: 12 becomes 13 while the item keeps
  // 12. If both marks were set, like would win in user_behavior.
  const liked = service.isMarked('news:like', one.id);
  const disliked = service.isMarked('news:no_help', one.id);
  return {
    id: one.id,
    title: one.title,
    excerpt: one.excerpt,
    content: paragraphs(one.paragraphs),
    author: one.source_name,
    source: one.source_name,
    source_name: one.source_name,
    source_news_id: one.id,
    source_url: `https://news.example/${one.id}/`,
    status: 'published',
    crawled_time: one.published,
    published_time: one.published,
    scenarios: one.scenarios,
    tags: one.tags.map(({ key }) => key),
    // The client writes the size that it wants behind the address.
    thumbnails: Array.from({ length: one.num_thumbnails }, (_, i) => `${campus(`${one.id} ${i + 1}`, 330, 220)}#`),
    collected: service.isMarked('news', one.id),
    praise_points: one.praise_points + Number(liked),
    dislike_points: Number(disliked),
    user_behavior: liked ? 'like' : disliked ? 'no_help' : 'none',
  };
}

export const news: Samples = {
  'news.get': ({ id }, service) => {
    const one = service.world.news_item(id);
    return one ? newsItem(one, service) : null;
  },
  'news.search_v2': ({ q, scenario }, service) =>
    service.world.news
      .filter(one => finds(q, [one.title, one.excerpt]))
      .filter(one => !scenario?.length || one.scenarios.some(scene => scenario.includes(scene)))
      .map(one => newsItem(one, service)),
  'news.evaluate_news': ({ id, behavior }, service) => {
    // Both marks are written each time, so a new vote replaces the opposite one, and any other
    // behavior withdraws both.
    service.mark('news:like', id, behavior === 'like');
    service.mark('news:no_help', id, behavior === 'no_help');
  },
};
