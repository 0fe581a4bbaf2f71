import { useShared } from '#/core/useShared';
import type { Answer, PostIds, Thread } from '#/data/community/Thread';

/** Under which name screens share whether the user likes an answer or a review, or follows a question. */
export function likeOf({ idDict, dict }: Thread | Answer): [kind: 'reply' | 'review' | 'thread', id: string] {
  const { thread_id = '', reply_id }: PostIds = idDict;
  if (reply_id) return ['reply', `${thread_id}_${reply_id}`];
  return [dict.dianping ? 'review' : 'thread', thread_id];
}

/** Who likes a post, also when the user has begun or ceased to since it was loaded. */
export function useLikes(post: Thread | Answer) {
  const [kind, id] = likeOf(post);
  const { value: liked } = useShared(`${kind}/${id}`, post.liked);
  return { liked, count: post.num_like + Number(liked) - Number(post.liked) };
}
