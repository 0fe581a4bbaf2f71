/*
 * Answers requests about reviews of schools: lists, single records, averages and changes, all on
 * the array of reviews in the world. One filter picks the reviews that the arguments ask for, and
 * both the list and the two rating answers start from it, so they agree on what belongs to a
 * query. Adding, editing and browsing change that array or its records in place, so the next read
 * shows the result.
 */
import { type Arguments, finds, type Samples } from '../samples';
import type { Service } from '../service';
import type { Review } from '../world';
import { institute } from './institutes';
import { review } from './posts';

const scores = ['overall_rating', 'first_class_rating', 'second_class_rating', 'campus_life_rating'] as const;

/** Reviews of a topic or, under a scene's key, of all its topics. */
function find({ key, institute_slug, user_id, q }: Arguments, { world }: Service): Review[] {
  // An argument left out or empty switches its filter off. A scene's key matches the topics of
  // that scene, so one call can average over several topics.
  return world.reviews
    .filter(one => !key || key === one.topic.key || key === one.topic.scene)
    .filter(one => !institute_slug || one.institute?.slug === institute_slug)
    .filter(one => !user_id || one.author?.uuid === user_id)
    .filter(one => finds(q, [one.text]));
}

const letters: Record<string, string> = { amp: '&', lt: '<', gt: '>', '#39': "'" };
/**
 * One pass over the text, so what a replacement yields is not decoded again: '&amp;lt;' ends as
 * '&lt;'.
 */
const decoded = (text: string) => text.replace(/&(amp|lt|gt|#39);/g, (_, name) => letters[name]!);

/** The text and the photos of a review's HTML. */
const written = (html: string) => ({
  text: html.replace(/<[^>]+>/g, ''),
  images: [...html.matchAll(/<img src='([^']*)'/g)].map(([, address]) => decoded(address!)),
});

function average(reviews: Review[]) {
  // No reviews give 0 instead of the NaN of dividing zero by zero.
  const mean = (key: (typeof scores)[number]) =>
    reviews.length ? reviews.reduce((sum, one) => sum + one.rating[key], 0) / reviews.length : 0;
  // Keeps one decimal: ratings 4, 4 and 5 have a mean of 4.333, times ten 43.33, rounded 43, so
  // 4.3.
  return Object.fromEntries(scores.map(key => [key, Math.round(mean(key) * 10) / 10]));
}

export const reviews: Samples = {
  'dianping.list': (args, service) =>
    find(args, service)
      .filter(one => args.show_none_dianping || one.text)
      .sort((a, b) => (args.order_by === 'likes' ? b.likes - a.likes : b.created.localeCompare(a.created)))
      .map(one => review(one, service)),
  'dianping.get': ({ id }, service) => {
    const one = service.world.reviews.find(of => of.id === id);
    return one ? review(one, service) : null;
  },
  'dianping.getRating': (args, service) => average(find(args, service)),
  'dianping.listRating': (args, service) => {
    const found = find(args, service);
    // flatMap drops reviews without a school, and the Set keeps one entry for each school object.
    // Schools are compared by identity here and in the filter below.
    const schools = [...new Set(found.flatMap(one => one.institute ?? []))];
    return schools
      .map(of => ({ of, about: found.filter(one => one.institute === of) }))
      .map(({ of, about }) => ({ of, count: about.length, rating: average(about).overall_rating! }))
      .sort((a, b) => b.rating - a.rating)
      .map(({ of, count, rating }) => ({
        key: args.key ?? null,
        name: of.name,
        slug: of.slug,
        // Its order tells the place; this is how many take part.
        rank: count,
        rating,
        count,
        institute: institute(of, service),
      }));
  },
  'dianping.add': ({ key, content, institute_slug, other_highschool_name, ...rating }, service) => {
    const { world } = service;
    const made: Review = {
      id: service.newId('review'),
      author: service.me,
      institute: world.institute(institute_slug) ?? null,
      other_highschool_name,
      created: service.now,
      likes: 0,
      browse_number: 0,
      topic: world.review_topics.find(one => one.key === key || one.scene === key)!,
      rating: rating as Review['rating'],
      ...written(content),
    };
    world.reviews.push(made);
    return made.id;
  },
  'dianping.edit': ({ id, delete: removed, content, ...rating }, { world }) => {
    const at = world.reviews.findIndex(one => one.id === id);
    const one = world.reviews[at];
    if (!one) return;
    if (removed) world.reviews.splice(at, 1);
    // Text and photos are both derived again, so photos absent from the new HTML go too. Empty
    // content leaves both as they were.
    if (content) Object.assign(one, written(content));
    // The loose comparison skips null and undefined, yet lets a rating of 0 through.
    for (const key of scores) if (rating[key] != null) one.rating[key] = rating[key];
  },
  'dianping.browse': ({ id }, { world }) => {
    const one = world.reviews.find(of => of.id === id);
    if (one) one.browse_number += 1;
    return true;
  },
};
