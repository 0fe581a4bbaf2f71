/*
 * Lays out a card for each question with its first reply, where a tap on the title leads to the
 * question and one on the answer to that reply.
 */
import { QuestionCard } from '#/cards/QuestionCard';
import { NavigationService } from '#/core/navigation';
import type { Thread } from '#/data/community/Thread';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { CardStrip } from './CardStrip';

/** Questions side by side, as far as they have an answer. */
export const QuestionStrip = ({ questions }: { questions: Thread[] }) => (
  <CardStrip>
    {questions.flatMap(question => {
      // Further replies are ignored. The empty array makes flatMap skip a question without leaving
      // a gap.
      const [answer] = question.replies;
      if (!answer) return [];
      const params = { threadID: question.id, replyID: answer.id };
      return (
        <QuestionCard
          key={question.id}
          question={question}
          whenTitleTapped={InstituteRoute.question}
          whenAnswerTapped={() => NavigationService.navigate({ routeName: 'answer', params })}
        />
      );
    })}
  </CardStrip>
);
