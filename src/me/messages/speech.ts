/*
 * Maps a community message to what a conversation card shows; another person's name falls back to
 * `withUser` when `userName` is empty, and a system message shows the logo as its avatar.
 */
import type { Speech } from '#/cards/Conversation';
import { timeAgo } from '#/core/times';
import type { Message } from '#/data/community/Message';
import { I18n } from '#/i18n/I18n';
import { imageSource } from '#/widgets/pictures/imageSource';

export const speechOf = (
  { id, isSystemMessage, fromUserInfo, withUser, content, created }: Message,
  isMine: boolean,
): Speech => ({
  key: id,
  isMine,
  name: isMine ? I18n.t.me : fromUserInfo.userName || withUser,
  avatar: imageSource(isSystemMessage ? 'QvLogo' : fromUserInfo.avatarUrl),
  text: content,
  time: timeAgo(created),
});
