/** What this asks of a text in the browser's editor. */
interface Text {
  content: { size: number };
  isTextblock: boolean;
  textBetween: (from: number, to: number, between: string, leaf: () => string) => string;
  descendants: (visit: (part: Text, start: number) => boolean) => void;
}

// The phones count the characters of a text, a picture as one. The browser's editor does so in one direction only: after a
// picture it would link or format the wrong words.
export const nativeLeafText = (text: Text, from: number, to: number) =>
  text.textBetween(from, to, '\n', () => '\ufffc');

export const tiptapPosToNativePos = (text: Text, position: number) => nativeLeafText(text, 0, position).length;

export function nativePosToTiptapPos(text: Text, index: number) {
  let rest = index;
  let position = 1;
  text.descendants((part, start) => {
    if (!part.isTextblock || rest < 0) return rest >= 0;
    position = start + 1 + Math.min(rest, part.content.size);
    rest -= part.content.size + 1;
    return false;
  });
  return position;
}
