import type { Routes } from '#/core/routes';
import { AnswerView } from './answer/AnswerView';
import { CommentListWithNavBar } from './answer/CommentList';
import { QAHomeScreen } from './home/QAHome';
import { QuestionView } from './question/QuestionView';
import { AllTags, AllTagsPage } from './tags/AllTags';
import { TagPage } from './tags/TagPage';

export const communityRoutes = {
  qa_home: { screen: () => QAHomeScreen },
  question: { screen: () => QuestionView, path: 'question/:threadID' },
  answer: { screen: () => AnswerView, path: 'answer/:threadID/:replyID' },
  comment_list: { screen: () => CommentListWithNavBar },
  tag: { screen: () => TagPage, path: 'tag/:tagKey' },
  all_tags: { screen: () => AllTags },
  all_tags_with_navbar: { screen: () => AllTagsPage },
} satisfies Routes;
