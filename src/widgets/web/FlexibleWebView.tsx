import type { ReactNode } from 'react';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { HtmlView } from './HtmlView';

interface Props {
  flexibleWebViewSource: { kind: 'body'; source: { body: string; htmlStyle?: string } };
  /** Draws the screen around the text. */
  layout?: (text: ReactNode) => ReactNode;
}

const framed = (text: ReactNode) => <NavigationView scrollEnabled>{text}</NavigationView>;

/** A text of the service as a screen of its own. */
export function FlexibleWebView({ flexibleWebViewSource: { source }, layout = framed }: Props) {
  return layout(<HtmlView html={source.body} css={source.htmlStyle} frames />);
}
