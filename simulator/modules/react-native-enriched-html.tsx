/*
 * Keeps the document as an HTML string and shows only its words in a plain text input. Typing,
 * links and images all pass through write, which appends to the string and reports it, while
 * toggles change only the formats used by the next write.
 */
import { useImperativeHandle, useState } from 'react';
import { TextInput } from 'react-native';
import type { EnrichedTextInputInstance, EnrichedTextInputProps } from 'react-native-enriched-html';

type Format = 'bold' | 'italic' | 'unorderedList' | 'orderedList';

/**
 * The ampersand goes first, or the one in a fresh &lt; would be escaped again. Reading back undoes
 * it last for the same reason.
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');
const wordsOf = (html: string) =>
  html
    .replace(/<br>|<\/(p|li)>(?=.)/g, '\n')
    .replace(/<[^>]*>/g, '')
    .replace(/&lt;/g, '<')
    .replace(/&amp;/g, '&');

/**
 * The phone's rich-text editor under test, in brief: all that is typed, inserted or linked goes on at the end, in the
 * formats that are on.
 */
export function EnrichedTextInput({ ref, defaultValue = '', placeholder, ...props }: EnrichedTextInputProps) {
  // Strips an outer div and wraps bare text in a paragraph, so that write finds a closing tag to
  // continue from.
  const [html, setHtml] = useState(() => {
    const text = defaultValue.replace(/^<div>(.*)<\/div>$/, '$1');
    return !text || /^<(p|ul|ol|br)/.test(text) ? text : `<p>${text}</p>`;
  });
  const [formats, setFormats] = useState<Format[]>([]);
  const whole = (text: string) => `<html>\n${text || '<p></p>'}\n</html>`;
  const tell = (text: string) => props.onChangeHtml?.({ nativeEvent: { value: whole(text) } } as never);

  function write(text: string, before = html, isTyped = false) {
    const has = (format: Format) => formats.includes(format);
    const bold = has('bold') ? `<b>${text}</b>` : text;
    const inline = has('italic') ? `<i>${bold}</i>` : bold;
    const list = (has('unorderedList') && 'ul') || (has('orderedList') && 'ol');
    const [start, end] = list ? [`<${list}><li>`, `</li></${list}>`] : ['<p>', '</p>'];
    // Continues the last block if it is of the wanted kind, otherwise opens a new one: "b" after
    // <p>a</p> gives <p>ab</p>, but with a list on it starts a list.
    const after = before.endsWith(end) ? before.slice(0, -end.length) + inline + end : before + start + inline + end;
    setHtml(after);
    // An iPhone's keyboard still puts the last word together: the editor doesn't tell of it.
    tell(isTyped && text && phone.os === 'ios' ? html : after);
  }
  function toggle(format: Format) {
    // Worked out first because formats keeps its old value until the next render, and the report
    // needs the new one.
    const on = formats.includes(format) ? formats.filter(one => one !== format) : [...formats, format];
    setFormats(on);
    const all: Format[] = ['bold', 'italic', 'unorderedList', 'orderedList'];
    const state = Object.fromEntries(all.map(one => [one, { isActive: on.includes(one) }]));
    props.onChangeState?.({ nativeEvent: { ...state, link: { isActive: false } } } as never);
  }
  function focus() {
    for (const when of ['Will', 'Did']) phone.emit(`keyboard${when}Show`, { endCoordinates: { screenY: 500 } });
    // The phone tells of the text with which it opened, too.
    tell(html);
  }
  function blur() {
    for (const when of ['Will', 'Did']) phone.emit(`keyboard${when}Hide`, {});
  }
  // With no dependency list the handle is rebuilt on each render, so its methods see the current
  // html and formats.
  useImperativeHandle(ref, () => {
    const editor: Partial<EnrichedTextInputInstance> = {
      focus,
      blur,
      getHTML: async () => whole(html),
      toggleBold: () => toggle('bold'),
      toggleItalic: () => toggle('italic'),
      toggleUnorderedList: () => toggle('unorderedList'),
      toggleOrderedList: () => toggle('orderedList'),
      setImage: (src, width, height) => write(`<img src="${src}" width="${width}" height="${height}"/>`),
      setLink: (_start, _end, text, url) => write(`<a href="${url}">${text}</a>`),
    };
    return editor as EnrichedTextInputInstance;
  });

  // If the new text begins with these words, only the rest is added: "ab" to "abc" writes "c". Any
  // other edit rewrites everything as one block and loses earlier formatting.
  const words = wordsOf(html);
  return (
    <TextInput
      multiline
      placeholder={placeholder}
      value={words}
      onFocus={focus}
      onChangeText={text =>
        text.startsWith(words) ? write(escaped(text.slice(words.length)), html, true) : write(escaped(text), '', true)
      }
    />
  );
}
