/*
 * Maps two route names to web view screens, each handed out by a function.
 */
import type { Routes } from '#/core/routes';
import { FlexibleWebView } from './FlexibleWebView';
import { WebViewPage } from './WebViewPage';

export const webRoutes = {
  webview: { screen: () => WebViewPage },
  flexibleWebView: { screen: () => FlexibleWebView },
} satisfies Routes;
