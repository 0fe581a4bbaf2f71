import { useEffect } from 'react';
import { DeviceEventEmitter, Linking } from 'react-native';
import { logFailure } from '#/core/failures';
import { openDeepLink } from '#/core/links';
import { isAndroid } from '#/core/platform';

/** The hub is built anew after a log-out; the link that started the app opens its screen only once. */
let isStartLinkOpen = true;

async function openStartLink() {
  if (!isStartLinkOpen) return;
  isStartLinkOpen = false;
  try {
    const link = await Linking.getInitialURL();
    if (link) openDeepLink(link);
  } catch (error) {
    logFailure('An error occurred', error);
  }
}

/** Opens the screens of links that start the app or reach it while it runs. */
export function useDeepLinks() {
  useEffect(() => {
    openStartLink();
    const listener = isAndroid
      ? DeviceEventEmitter.addListener('onDeepLink', openDeepLink)
      : Linking.addEventListener('url', ({ url }) => openDeepLink(url));
    return () => listener.remove();
  }, []);
}
