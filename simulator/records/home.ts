/*
 * Fills the home and community pages for a scenario, the plan a user has chosen. The scenario
 * selects banners directly, tags and questions through a table of tag kinds, and opportunities by
 * whether the user is still a pupil. Items for the stream carry a position, and the numbers are
 * chosen across several answers so that they don't collide.
 */
import { drawing } from '../drawing';
import type { Arguments, SampleRecord, Samples } from '../samples';
import type { Service } from '../service';
import type { Banner, Local, Scene, World } from '../world';
import { thread } from './posts';
import { opportunityProgram } from './programs';
import { tag } from './tags';

/** A slide names what it opens by one of many fields. */
const slide = ({ title, id, place, picture, scenes, ...target }: Banner, language: keyof Local): SampleRecord => ({
  ...target,
  title: title[language],
  image_url: drawing(title[language]),
  '*': null,
});

/**
 * Filtering has to come before slide, which drops place and scenes from the banner.
 */
const banners = (place: Banner['place'], { scenario }: Arguments, { world, language }: Service) =>
  world.banners.filter(one => one.place === place && one.scenes.includes(scenario)).map(one => slide(one, language));

/**
 * A null scene counts as not a pupil, so it gets the opportunities that aren't for high schools.
 */
export const isPupil = (scene: Scene | null) =>
  scene === 'college_entrance_examination' || scene === 'undergraduate_abroad';

/** The tags that suit a plan, by kind. */
const tagKinds: Record<Scene, string[]> = {
  college_entrance_examination: ['gaokao', 'curriculum_study', 'institute_zh', 'field_of_study'],
  undergraduate_abroad: ['misc', 'institute', 'curriculum_study'],
  domestic_graduate: ['growth', 'institute_zh', 'field_of_study'],
  graduate_abroad: ['misc', 'institute', 'field_of_study'],
  career: ['growth', 'field_of_study'],
};

/**
 * An unknown scenario gives no groups. Each kind named in tagKinds must exist in the world's
 * tag_kinds, or reading its name throws.
 */
const tagGroups = ({ scenario }: Arguments, service: Service) =>
  (tagKinds[scenario as Scene] ?? []).map(kind => ({
    title: service.world.tag_kinds.find(one => one.key === kind)!.name,
    tags: service.world.tags.filter(one => one.kind === kind).map(one => tag(one, service)),
  }));

/**
 * The filter returns a new array, so sorting it leaves the world's order alone. Both callers rely
 * on the same order: one takes the two most liked questions, the other the next three.
 */
const questions = (args: Arguments, { world }: Service) =>
  world.questions
    .filter(one => one.tags.some(({ kind }) => tagKinds[args.scenario as Scene]?.includes(kind)))
    .sort((a, b) => b.likes - a.likes);

/** What stands between the rows of the home page's stream. */
export const recommendedOpportunities = (scene: Scene | null, { opportunities }: World) =>
  opportunities.filter(one => (one.for === 'high_school') === isPupil(scene)).slice(0, 2);

/**
 * Stream positions interlock: opportunities take 2 and 7, questions 3 and 8, the hot spot 5 and
 * the ad 9. Check all of them before moving one. The ad is the last home banner, which is also the
 * first in the reversed hot spot.
 */
export const home: Samples = {
  'dynamic_config.app_community_home_tags': tagGroups,
  'dynamic_config.get_qa_recommended_tags': (args, service) => tagGroups(args, service).flatMap(group => group.tags),
  'dynamic_config.get_home_top_banner': (args, service) => banners('home', args, service),
  'dynamic_config.get_qa_banner': (args, service) => banners('community', args, service),
  'dynamic_config.get_app_hot_spot': (args, service) => ({
    position: 5,
    banner: banners('home', args, service).toReversed(),
  }),
  'dynamic_config.get_stream_ads': (args, service) =>
    banners('home', args, service)
      .slice(-1)
      .map(one => ({ ...one, position: 9, is_sticky: false })),
  'dynamic_config.get_recommended_opportunity': ({ scenario }, service) =>
    recommendedOpportunities(scenario, service.world).map((one, index) => ({
      position: 2 + index * 5,
      program: opportunityProgram(one, service),
    })),
  'dynamic_config.get_recommended_question': (args, service) =>
    questions(args, service)
      .slice(0, 2)
      .map((one, index) => ({ position: 3 + index * 5, thread: thread(one, service) })),
  'dynamic_config.get_recommended_answer': (args, service) =>
    questions(args, service)
      .slice(2, 5)
      .map(one => thread(one, service)),
};
