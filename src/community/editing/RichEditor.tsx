import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import {
  EnrichedTextInput,
  type EnrichedTextInputInstance,
  type OnChangeStateEvent,
  type OnLinkDetected,
} from 'react-native-enriched-html';
import { Colors } from '#/core/colors';
import { Refusal } from '#/core/failures';
import { ImagePicker, type PickedImage } from '#/core/ImagePicker';
import { afterInteractions } from '#/core/interactions';
import { isAndroid, isIOS } from '#/core/platform';
import { NativeApi, RNKeyboard } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { Spinner } from '#/widgets/frame/Spinner';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { Icon, type IconName } from '#/widgets/icons/Icon';
import { type EditorText, editorSize, fromEditor, plainAddresses, toEditor } from './editorHtml';
import { LinkSheet } from './LinkSheet';

export interface RichEditorRef {
  /** The text as it stands, with the word that an iPhone's keyboard still puts together and `onChange` doesn't know. */
  getHtml: () => Promise<string>;
}

interface Props {
  ref: Ref<RichEditorRef>;
  placeholder: string;
  /** The text that it opens with, in HTML like all others. */
  defaultValue?: string;
  /** Gets the text after each change by the user. */
  onChange: (html: string) => void;
  autoFocus?: boolean;
  /** Gives its room to the children, and keeps its text. */
  collapsed?: boolean;
  /** What is typed from now on would be lost. */
  isSending?: boolean;
  /** Stand between the text and the toolbar. */
  children?: ReactNode;
}

/** A text with formats, links and pictures, which fills the screen, and its toolbar above the keyboard. */
export function RichEditor({
  ref,
  defaultValue = '',
  placeholder,
  onChange,
  autoFocus,
  collapsed,
  isSending,
  children,
}: Props) {
  const editor = useRef<EnrichedTextInputInstance>(null);
  const [text, setText] = useState<EditorText>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is only where the text begins
  useEffect(() => {
    toEditor(defaultValue).then(setText);
  }, []);

  /** The editor tells of the text with which it opens, too. */
  const last = useRef<string>(undefined);
  const opened = useRef<string>(undefined);
  async function open() {
    await afterInteractions();
    last.current = (await editor.current?.getHTML().catch(() => '')) ?? '';
    opened.current = last.current;
    if (autoFocus) focus();
  }
  function focus() {
    if (!editor.current) return;
    editor.current.focus();
    if (isAndroid) RNKeyboard.showKeyboard();
  }
  /** Brings back the cursor that a sheet or an overlay took away: both keep it until they have faded. */
  const goOn = () => setTimeout(focus, 500);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the editor is there
  useEffect(() => {
    if (text) open();
  }, [text]);
  useEffect(() => {
    if (isSending) editor.current?.blur();
  }, [isSending]);
  // `Keyboard.dismiss` doesn't know the editor.
  useFocusEffect(useCallback(() => () => editor.current?.blur(), []));
  function report(html: string) {
    if (!text || last.current === undefined || html === last.current) return;
    last.current = html;
    onChange(fromEditor(html, text.kept));
  }
  useImperativeHandle(ref, () => ({
    async getHtml() {
      if (!text) return defaultValue;
      const html = await editor.current!.getHTML();
      // Phones write it in their own way, though nobody has changed it.
      return defaultValue && html === opened.current ? defaultValue : fromEditor(html, text.kept);
    },
  }));

  const upload = useAction(async ({ path, ...size }: PickedImage) => {
    const { success, file_path } = await NativeApi.uploadQAImage(path);
    if (!success || !file_path) throw new Refusal('');
    const { width, height } = editorSize(size);
    editor.current?.setImage(file_path, width, height);
  });
  // Nothing covers the screen while the phone's own picker is open.
  const insertPicture = useAction(async () => {
    const photo = await ImagePicker.openPicker({ mediaType: 'photo' });
    if (!photo) return;
    await upload.run(photo);
    goOn();
  });

  const selection = useRef({ start: 0, end: 0, text: '' });
  /** The one in which the cursor stands; without an address there is none. */
  const link = useRef<OnLinkDetected>(undefined);
  const [linking, setLinking] = useState<OnLinkDetected>();
  function setLink(url: string) {
    const { start, end, text, url: before } = linking!;
    // A link that shows its own address, or had no words, shows the new one.
    const words = text === before ? url : text;
    if (url) editor.current?.setLink(start, end, words, url);
    else editor.current?.removeLink(start, end);
    // Words that stay selected would be replaced by what is typed next.
    const after = url ? start + words.length : end;
    if (text) editor.current?.setSelection(after, after);
    closeSheet();
  }
  function closeSheet() {
    setLinking(undefined);
    goOn();
  }

  const plain = useRef('');
  /** Android doesn't tell where a link has gone when something is typed right before it. */
  function moveLink(now: string) {
    const by = now.length - plain.current.length;
    const { current } = link;
    if (!isAndroid || !current || selection.current.end > current.start) return;
    link.current = { ...current, start: current.start + by, end: current.end + by };
  }

  /** The address in which the cursor stands: it becomes a link when the text is sent. */
  function shownAddress(): OnLinkDetected | undefined {
    const { start, end } = selection.current;
    for (const { 0: url, index } of plain.current.matchAll(plainAddresses)) {
      if (index <= start && end <= index + url.length) return { start: index, end: index + url.length, text: url, url };
    }
    return undefined;
  }

  const [formats, setFormats] = useState<OnChangeStateEvent>();
  /** Enter in the empty item at the end of the text ends the list; the editor by itself goes on with it. */
  function endList(now: string) {
    const before = plain.current;
    plain.current = now;
    const list = listFormats.find(([format]) => formats?.[format].isActive);
    const isAtEnd = selection.current.start >= before.length && now === `${before}\n`;
    if (!list || !isAtEnd || !/(^|\n)$/.test(before)) return;
    for (const at of [before.length, now.length]) {
      editor.current?.setSelection(at, at);
      editor.current?.[list[1]]();
    }
  }

  const isKeyboardUp = useKeyboard();
  const tools: Tool[] = [
    ['editor_picture', 'picture-o', insertPicture.run],
    ['editor_bold', 'bold', () => editor.current?.toggleBold(), formats?.bold],
    ['editor_italic', 'italic', () => editor.current?.toggleItalic(), formats?.italic],
    ['editor_bulleted_list', 'list-ul', () => editor.current?.toggleUnorderedList(), formats?.unorderedList],
    ['editor_numbered_list', 'list-ol', () => editor.current?.toggleOrderedList(), formats?.orderedList],
    [
      'editor_link',
      'link',
      () => setLinking(link.current?.url ? link.current : (shownAddress() ?? { ...selection.current, url: '' })),
      formats?.link,
    ],
  ];

  return (
    <>
      <View style={collapsed ? styles.collapsed : styles.room}>
        {text ? (
          <EnrichedTextInput
            ref={editor}
            defaultValue={text.html}
            placeholder={placeholder}
            placeholderTextColor={Colors.text_lv3}
            cursorColor={Colors.themeRed}
            // Phones link whole words, and a Chinese sentence is one: `fromEditor` links the addresses.
            linkRegex={null}
            htmlStyle={htmlStyle}
            style={styles.text}
            onChangeText={({ nativeEvent }) => {
              moveLink(nativeEvent.value);
              endList(nativeEvent.value);
            }}
            onChangeHtml={({ nativeEvent }) => report(nativeEvent.value)}
            onChangeState={({ nativeEvent }) => setFormats(nativeEvent)}
            onChangeSelection={({ nativeEvent }) => {
              const follow = () => {
                selection.current = nativeEvent;
              };
              // iOS tells of the cursor before it tells of the text that has moved it.
              if (isIOS) setTimeout(follow);
              else follow();
            }}
            onLinkDetected={detected => {
              link.current = detected;
            }}
          />
        ) : (
          <Spinner />
        )}
      </View>
      {children}
      {isKeyboardUp && (
        <View style={styles.toolbar}>
          {tools.map(([label, icon, onPress, { isActive } = { isActive: false }]) => (
            <TouchableOpacity
              key={label}
              accessibilityRole="button"
              accessibilityLabel={I18n.t[label]}
              accessibilityState={{ selected: isActive }}
              disabled={collapsed}
              onPress={onPress}
              style={[styles.tool, isActive && styles.on, collapsed && styles.off]}
            >
              <Icon name={icon} size={16} color={isActive ? '#fff' : Colors.text_lv2} />
            </TouchableOpacity>
          ))}
        </View>
      )}
      {linking && <LinkSheet url={linking.url} onClose={closeSheet} onSubmit={setLink} />}
      <LoadingOverlay visible={upload.busy} />
    </>
  );
}

const listFormats = [
  ['unorderedList', 'toggleUnorderedList'],
  ['orderedList', 'toggleOrderedList'],
] as const;

type Tool = [label: MessageKey, icon: IconName, onPress: () => void, format?: { isActive: boolean }];

function useKeyboard() {
  const [isUp, setUp] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', () => setUp(true)),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => setUp(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isUp;
}

const htmlStyle = {
  a: { color: Colors.linkBlue },
  ul: { bulletColor: Colors.text_lv1, bulletSize: 6, marginLeft: 8, gapWidth: 10 },
  ol: { marginLeft: 8, gapWidth: 10 },
};

const styles = StyleSheet.create({
  room: { flex: 1, minHeight: 100 },
  /** Without any height, Android takes the focus away and browsers put the cursor at the start. */
  collapsed: { height: 1, overflow: 'hidden', opacity: 0 },
  text: { ...texts.rowTitle, flex: 1, paddingHorizontal: pageEdge, paddingVertical: 8 },
  toolbar: {
    height: 40,
    flexDirection: 'row',
    justifyContent: 'space-around',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  tool: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  on: { backgroundColor: Colors.themeRed },
  off: { opacity: 0.4 },
});
