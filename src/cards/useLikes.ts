import { useShared } from '#/core/useToggle';
import type { Answer, PostIds, Thread } from '#/data/community/Thread';

/** Under which name screens share whether the user likes an answer or a review, or follows a question. */
export function likeOf({ idDict }: Thread | Answer) {
  const { thread_id = '', reply_id }: PostIds = idDict;
  return reply_id ? (['reply', `${thread_id}_${reply_id}`] as const) : (['thread', thread_id] as const);
}

/** Who likes a post, also when the user has begun or ceased to since it was loaded. */
export function useLikes(post: Thread | Answer) {
  const { value: liked } = useShared(likeOf(post).join('/'), post.liked);
  return { liked, count: post.num_like + Number(liked) - Number(post.liked) };
}
