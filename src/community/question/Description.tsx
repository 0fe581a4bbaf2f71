/*
 * Renders a thread's content, either in full as HTML or as a preview that unfolds into it. The
 * preview must know how many lines the excerpt takes before it can tell whether to fold, so
 * without pictures the excerpt is first laid out unseen and without a limit, then shown.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import type { AnswerKey } from '#/core/siteLinks';
import type { Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { FoldLink } from '#/widgets/texts/FoldLink';
import { HtmlView } from '#/widgets/web/HtmlView';
import { postCss } from '../postCss';
import { ImageStrip } from './ImageStrip';

const css = `${postCss} p { line-height: 1.7; }`;

/** All that a thread says. */
export function Body({ thread: { content }, answer }: { thread: Thread; answer: AnswerKey }) {
  // The rendered form comes first, the body stands in when that is empty, and with neither there
  // is no web view at all.
  const html = content.rendered || content.body;
  return html ? <HtmlView html={html} css={css} answer={answer} /> : null;
}

/** Lines of the excerpt. */
const FOLDED = 2;

/** What a question says: pictures and the beginning, until the reader unfolds it. */
export function Description(props: { thread: Thread; answer: AnswerKey }) {
  const { image_list, excerpt } = props.thread.content;
  const [isFolded, setFolded] = useState(true);
  // Undefined until the first layout. Later layouts are ignored: once 5 lines are cut to 2, a new
  // count of 2 would make the text pass for short and lose its link.
  const [lines, setLines] = useState<number>();
  const hasImages = image_list.length > 0;
  // Pictures alone make it long, so the excerpt is then cut from the start without measuring.
  const isLong = hasImages || (lines ?? 0) > FOLDED;
  return (
    <View>
      {isFolded ? (
        <View style={styles.preview}>
          <ImageStrip images={image_list} />
          {excerpt !== '' && (
            <Text
              numberOfLines={isLong ? FOLDED : undefined}
              onTextLayout={({ nativeEvent }) => setLines(known => known ?? nativeEvent.lines.length)}
              style={[styles.excerpt, !hasImages && lines === undefined && styles.unseen]}
            >
              {excerpt}
            </Text>
          )}
        </View>
      ) : (
        <Body {...props} />
      )}
      {isLong && (
        <FoldLink
          folded={isFolded}
          onPress={() => setFolded(!isFolded)}
          texts={[I18n.t.read_more_problem_describe, I18n.t.collapse]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { gap: 10 },
  excerpt: { fontSize: 18, lineHeight: 28, color: Colors.text_lv1 },
  /** All its lines tell whether it is folded. */
  unseen: { position: 'absolute', left: 0, right: 0, opacity: 0 },
});
