/*
 * Turns one comment into a row with its author, its text and a line of actions: like, reply, and
 * delete or complain. The `type` is broken down into a few flags, and these decide which parts
 * appear and how they are laid out. The body is reduced to plain text before it is drawn, so no
 * markup is rendered. The state of a like is held by `useToggle` and combined with the numbers in
 * the comment, while replies, complaints and deletions are handed to the parent through callbacks.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { plainLines } from '#/core/plainText';
import { formatTime, timeAgo } from '#/core/times';
import { useAppState } from '#/core/useAppState';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import type { Comment, PostIds } from '#/data/community/Thread';
import { togglePostLike } from '#/data/community/threads';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { Avatar } from '#/widgets/pictures/Avatar';
import { elements } from '#/widgets/web/cleanHtml';

/** Besides `elements`; the last one is what word processors add. */
const otherElements =
  /^(html|head|title|meta|link|style|script|body|nav|form|label|input|button|select|option|textarea|iframe|object|embed|svg|path|o:p)$/i;

/** People write "GPA<3 或 TOEFL>100": only what looks like an element of HTML, or a comment in it, is markup. */
const withSigns = (html: string) =>
  html.replace(/<(?!!--)(?:\/?([a-z][\w:]*)(?:\s[^<>=]*=[^<>]*|(?:\s+[a-z]{4,})*\s*\/?)>)?/gi, (found, name = '') =>
    elements.has(name.toLowerCase()) || otherElements.test(name) ? found : `&lt;${found.slice(1)}`,
  );

interface Props {
  /**
   * Its `liked` and `num_like` are taken to belong together: the shown count is worked out from
   * the difference between them and the toggle.
   */
  comment: Comment;
  /** The best one of a thread, a short one without its author, one of the few under an answer, or one on a review. */
  type?: 'golden' | 'hot' | 'preview' | 'review';
  /** Gets what a reply begins with. */
  onReplyWithDefaultText: (text: string) => void;
  /**
   * May be left out; the complaint action is still shown then, and a press does nothing beyond the
   * account step.
   */
  onComplaints?: (ids: PostIds) => void;
  onDelete: () => void;
  /** The service has taken a like, or taken it back. */
  onRequestReload?: () => void;
}

/** A comment, and what users can do with it. */
export const CommentItem = observer(
  ({ comment, type, onReplyWithDefaultText, onComplaints, onDelete, onRequestReload }: Props) => {
    const { t } = I18n;
    const appState = useAppState();
    const { content, created, liked, num_like, idDict } = comment;
    const { profile } = comment.author;
    const { uuid, userName, avatarUrl } = profile;
    // Decides between the two last actions: the author gets delete, everybody else gets
    // complaints.
    const isOwn = appState.isMe(profile);
    const isHot = type === 'hot';
    const isReview = type === 'review';
    // A review counts as a preview too, so it shares the indentation, the wrapping line and the
    // pictures. `isHot` is apart from both: it drops the header and the separator and cuts the
    // text to two lines.
    const isPreview = type === 'preview' || isReview;
    const responses = isReview ? t.dianping_reply : t.responses;
    // Stray signs must be escaped before `plainLines` sees them. In "GPA<3" no element name
    // follows the sign, so `name` is empty and the result is "GPA&lt;3". `<script>` is kept
    // because `otherElements` lists it, and `<!--` is left alone by the lookahead. A word in angle
    // brackets that neither set knows has just its opening sign escaped, so it stays readable as
    // text.
    const text = plainLines(withSigns(content.body));

    // The ids joined by underscores tell this comment from others, for example `t_r_c`. They are
    // joined in the order of the object's keys, so the same ids in another order would make a
    // different key. `togglePostLike` takes the opposite of the wanted state: to like a comment it
    // is given false.
    const { on, toggle } = useToggle('comment', Object.values(idDict).join('_'), liked, wanted =>
      togglePostLike('comment', idDict, !wanted),
    );
    /** Its author counts among those who like it. */
    const isOwnLike = isOwn && (isHot || isReview);
    // `num_like` already contains the user's like if `liked` is true, so only the change since
    // then is added. With 5 likes and `liked` false, switching on gives 5 + 1 - 0 = 6; with
    // `liked` true, switching off gives 5 + 0 - 1 = 4. An own hot comment or review adds one more.
    const count = num_like + Number(on) - Number(liked) + Number(isOwnLike);
    // The parent is asked to reload only after `toggle` has resolved to something truthy;
    // otherwise its data stays as it is.
    const like = async () => {
      if (await toggle()) onRequestReload?.();
    };

    // An empty text leaves out the whole body, the golden badge included. Delete is pushed to the
    // end of the line except in previews, where the date takes that place. Liking and complaining
    // pass through `withAccount`, while replying and deleting call the parent directly.
    return (
      <View style={styles.row}>
        {!isHot && (
          <View style={[styles.line, styles.header]}>
            <QvTouchableOpacity
              accessibilityRole="link"
              onPress={() => NavigationService.navigate({ routeName: 'profile', params: { uuid } })}
              style={styles.author}
            >
              <Avatar completeUrl={avatarUrl} />
              <Text numberOfLines={1} style={styles.name}>
                {userName}
              </Text>
            </QvTouchableOpacity>
            {!isPreview && <Text style={styles.time}>{timeAgo(created)}</Text>}
          </View>
        )}
        {text !== '' && (
          <View style={[styles.body, isPreview && styles.indented]}>
            {type === 'golden' && <Text style={styles.badge}>{t.shen_ping}</Text>}
            <Text numberOfLines={isHot ? 2 : undefined} style={[styles.text, isPreview && styles.airy]}>
              {text}
            </Text>
          </View>
        )}
        <View style={[styles.line, isPreview && [styles.indented, styles.wrapped]]}>
          <Action
            label={t.liked}
            selected={on || isOwnLike}
            disabled={isOwnLike}
            onPress={() => withAccount(appState, like)}
            icon={
              isHot ? (
                <Icon name={on || isOwnLike ? 'thumbs-up' : 'thumbs-o-up'} size={14} color={Colors.themeRed} />
              ) : (
                <Picture name={on || isOwnLike ? 'qa_praise' : 'qa_no_praise'} size={type === 'golden' ? 16 : 14} />
              )
            }
          >
            {count}
          </Action>
          <Action
            label={responses}
            onPress={() => onReplyWithDefaultText(`@${userName}: `)}
            icon={<Picture name={isPreview ? 'qa_comment' : 'qa_add_comment'} />}
          >
            {isPreview && responses}
          </Action>
          {isOwn ? (
            <Action
              label={t.delete}
              onPress={onDelete}
              icon={isPreview && <Picture name="dianping_delete" />}
              last={!isPreview}
            >
              {t.delete}
            </Action>
          ) : (
            <Action
              label={t.complaints}
              onPress={() => withAccount(appState, () => onComplaints?.(idDict))}
              icon={
                isPreview ? (
                  <Picture name="qa_to_repor" />
                ) : (
                  <SvgIcon icon={SVG_ICONS.complaints} color={Colors.text_lv3} />
                )
              }
            >
              {t.complaints}
            </Action>
          )}
          {isPreview && (
            <Text style={styles.date}>{isReview ? timeAgo(created) : formatTime(created, 'YYYY-MM-DD')}</Text>
          )}
        </View>
        {!isHot && <View style={sharedStyles.separator} />}
      </View>
    );
  },
);

/**
 * The box is square whatever the picture's shape, and `contain` fits the picture into it without
 * distortion.
 */
const Picture = ({ name, size = 14 }: { name: PictureName; size?: number }) => (
  <Image source={picture(name)} resizeMode="contain" style={{ width: size, height: size }} />
);

interface ActionProps {
  /**
   * Read out by screen readers in place of the visible words, which may be a bare number or
   * nothing at all.
   */
  label: string;
  onPress: () => void;
  /**
   * May be false, as for delete outside previews; React then draws nothing and the words stand
   * alone.
   */
  icon?: ReactNode;
  selected?: boolean;
  disabled?: boolean;
  /** Stands at the end of the line, in red. */
  last?: boolean;
  children?: ReactNode;
}

/**
 * `rest` carries `onPress` and `disabled`. It is spread first, so the accessibility props and the
 * style written after it win over anything of the same name.
 */
const Action = ({ label, selected, last, icon, children, ...rest }: ActionProps) => (
  <QvTouchableOpacity
    {...rest}
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ selected }}
    style={[styles.action, last && styles.last]}
  >
    {icon}
    <Text style={[styles.small, last && styles.red]}>{children}</Text>
  </QvTouchableOpacity>
);

/**
 * An automatic left margin takes up the free space of the line, which is how `last` and `date`
 * reach the right edge. `minHeight` and `minWidth` of 44 keep an action easy to hit even when it
 * holds nothing but a small picture.
 */
const styles = StyleSheet.create({
  row: { paddingTop: 15, paddingHorizontal: 15, backgroundColor: '#fff' },
  line: { flexDirection: 'row', alignItems: 'center' },
  header: { marginBottom: 12 },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { ...texts.text, flex: 1, color: '#000' },
  time: { ...texts.text, marginLeft: 10, color: Colors.text_lv3 },
  body: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  indented: { marginLeft: 40 },
  /** English labels leave the date no room on small phones. */
  wrapped: { flexWrap: 'wrap' },
  text: { flex: 1, fontSize: 14, lineHeight: 17, color: Colors.text_lv2 },
  airy: { lineHeight: 24 },
  badge: {
    ...texts.note,
    minWidth: 30,
    paddingHorizontal: 3,
    borderRadius: 3,
    overflow: 'hidden',
    textAlign: 'center',
    color: '#fff',
    backgroundColor: Colors.themeRed,
  },
  action: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5, paddingRight: 10 },
  last: { marginLeft: 'auto', paddingRight: 0, justifyContent: 'flex-end' },
  small: texts.note,
  red: { color: Colors.themeRed },
  date: { ...texts.note, lineHeight: 28, marginLeft: 'auto' },
});
