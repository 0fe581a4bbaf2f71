/*
 * Loads a thread by its id and shows it as an article or a question, with title bar, sharing and
 * deletion around it. The loaded value is the one source for everything below: likes are merged
 * into it, while logging in and a posted or changed answer have it read again. Question and
 * Article report back through callbacks and don't change the thread themselves. An empty id or an
 * absent thread ends in the view for deleted content.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Analytics } from '#/core/Analytics';
import { logFailure } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { threadUrl } from '#/core/siteAddresses';
import { Turns } from '#/core/Turns';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { HistoryType, saveBrowsingHistory } from '#/data/community/browsingHistory';
import { Thread } from '#/data/community/Thread';
import { deletePost, getQuestion, getQuestionLiked } from '#/data/community/threads';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { useAnswering } from '../answer/useAnswering';
import { Article } from './Article';
import { Question } from './Question';

async function load({ id }: { id: string }) {
  // Without an id no request is made, and null counts as a missing thread.
  const thread = id ? await getQuestion({ id }) : null;
  if (thread) {
    // Runs with every successful load, so the refresh after logging in reports another page view.
    // A missing thread leaves no trace in the history.
    saveBrowsingHistory({ key: thread.id, title: thread.title, kind: 'QA' }, HistoryType.QA);
    Analytics.sendGAIView(`${thread.isShowcase ? 'qa_topic_' : 'qa_question_'}${id}`);
  }
  return thread;
}

interface Props {
  threadID?: string;
  /** The answer from which the user came. */
  replyID?: string;
  /** The user has answered, or changed the answer. */
  onLoad?: () => void;
  onDeleted?: (threadID: string) => void;
}

/** A thread of the community: a question with its answers, or an article. */
export const QuestionView = observer(({ threadID = '', replyID, onLoad, onDeleted }: Props) => {
  const appState = useAppState();
  const { key } = useRoute();
  const question = useLoad(load, { id: threadID });
  const { value } = question;
  useAfterLogIn(question.refresh);
  // Set by ThreadPage on scrolling. The bar stays without a title while the large one on the page
  // can still be seen.
  const [isTitlePast, setTitlePast] = useState(false);

  const [turns] = useState(() => new Turns());
  async function readLikes() {
    // Two quick presses start two reads, which may come back in either order. Each takes a turn
    // before it waits, and only the latest may write its result.
    const isNewest = turns.next();
    try {
      const likes = await getQuestionLiked({ id: threadID });
      // A page on its way may be older than the like, and would seem to take it back.
      const isCurrent = isNewest() && !question.refreshing;
      // The value is looked up after the wait, since it may have been replaced meanwhile. The
      // fields just read override those of the same name, and the rest of the thread stays.
      if (likes && question.value && isCurrent) question.set(new Thread({ ...question.value.dict, ...likes.dict }));
    } catch (error) {
      // The like itself has already been taken, so a failed read is only logged and the page keeps
      // its old figures.
      logFailure('Likes not read', error);
    }
  }
  const answering = useAnswering(threadID, async isNew => {
    if (isNew) Analytics.sendGAIEvent('content', 'add_answer', `question_${threadID}`);
    // The question is read again before the opener hears of it. Only a new answer counts as
    // add_answer, an edited one doesn't.
    await question.refreshChanged();
    onLoad?.();
  });
  const remove = useAction(async () => {
    // Must come first: if the service refuses, the error skips the rest, and the page stays open
    // with nobody told of a deletion.
    await deletePost('thread', { thread_id: threadID });
    appState.renewAccount();
    onDeleted?.(threadID);
    // Closes by the key of this route rather than going back from whatever page is on top by then.
    NavigationService.close(key);
  });

  return (
    <NavigationView
      title={isTitlePast ? value?.title : ''}
      right={value && <ShareItem content={shareOf(value)} />}
      options={value?.isNotQuestion ? { forceInset: { bottom: 'always' } } : {}}
      loading={answering.busy || remove.busy}
    >
      <Loaded from={question} missing={<DeletedContentView />}>
        {thread => {
          const common = { thread, replyID, onLiked: readLikes, onTitlePast: setTitlePast };
          return thread.isNotQuestion ? (
            <Article {...common} />
          ) : (
            <Question
              {...common}
              onChanged={question.refreshChanged}
              onWrite={own => answering.write(thread.title, own)}
              onDelete={remove.run}
            />
          );
        }}
      </Loaded>
    </NavigationView>
  );
});

const shareOf = ({ id, title, content }: Thread) => ({
  title,
  text: content.first_paragraph,
  link: threadUrl(id) ?? '',
});
