/*
 * Maps route names to the community's screens in two tables, one for ordinary pages and one for
 * modals. The names are those that NavigationService.navigate takes, so renaming one means
 * changing its callers, too.
 */
import type { Routes } from '#/core/routes';
import { AnswerView } from './answer/AnswerView';
import { CommentListWithNavBar } from './answer/CommentList';
import { AddAnswer } from './editing/AddAnswer';
import { AskQuestions } from './editing/AskQuestions';
import { SelectQuestionTags } from './editing/SelectQuestionTags';
import { GuruList } from './experts/GuruList';
import { InviteToAnswer } from './experts/InviteToAnswer';
import { FeedsHome } from './feeds/FeedsHome';
import { UserFollowedFeeds } from './feeds/UserFollowedFeeds';
import { QAHomeScreen } from './home/QAHome';
import { NewsDetails } from './news/NewsDetails';
import { QuestionView } from './question/QuestionView';
import { QASearch } from './search/QASearch';
import { AllTags, AllTagsPage } from './tags/AllTags';
import { TagPage } from './tags/TagPage';

/**
 * Each screen is wrapped in a function, so the imported component is looked up when asked for and
 * not while this table is built. The placeholders in a path are named like the params of the page:
 * "question/:threadID" fills the threadID that QuestionView reads. With satisfies the entries are
 * checked, while the exact route names stay known to the type.
 */
export const communityRoutes = {
  qa_home: { screen: () => QAHomeScreen },
  question: { screen: () => QuestionView, path: 'question/:threadID' },
  answer: { screen: () => AnswerView, path: 'answer/:threadID/:replyID' },
  comment_list: { screen: () => CommentListWithNavBar },
  tag: { screen: () => TagPage, path: 'tag/:tagKey' },
  all_tags: { screen: () => AllTags },
  all_tags_with_navbar: { screen: () => AllTagsPage },
  guru_list: { screen: () => GuruList },
  invite_to_answer: { screen: () => InviteToAnswer },
  feeds_home: { screen: () => FeedsHome },
  user_followed_feeds: { screen: () => UserFollowedFeeds },
  qa_search: { screen: () => QASearch },
  question_ask: { screen: () => AskQuestions },
  select_tags: { screen: () => SelectQuestionTags },
  news_details: { screen: () => NewsDetails, path: 'news_details/:id' },
} satisfies Routes;

export const communityModalRoutes = { qa_add_answer: { screen: () => AddAnswer } } satisfies Routes;
