/*
 * Passes links to `openDeepLink` from two sources: the one that started the app, read once, and
 * those that arrive while the component is mounted.
 */
import { useEffect } from 'react';
import { DeviceEventEmitter, Linking } from 'react-native';
import type { AppState } from '#/app/AppState';
import { logFailure } from '#/core/failures';
import { openDeepLink } from '#/core/links';
import { isAndroid } from '#/core/platform';

async function openStartLink(appState: AppState) {
  if (!appState.isStartLinkOpen) return;
  // Cleared before the wait, so that a second run of the effect, or a later mount, does not open
  // the same link again.
  appState.isStartLinkOpen = false;
  try {
    const link = await Linking.getInitialURL();
    if (link) openDeepLink(link);
  } catch (error) {
    logFailure('An error occurred', error);
  }
}

/** Opens the screens of links that start the app or reach it while it runs. */
export function useDeepLinks(appState: AppState) {
  useEffect(() => {
    openStartLink(appState);
    const listener = isAndroid
      ? DeviceEventEmitter.addListener('onDeepLink', openDeepLink)
      : Linking.addEventListener('url', ({ url }) => openDeepLink(url));
    return () => listener.remove();
  }, [appState]);
}
