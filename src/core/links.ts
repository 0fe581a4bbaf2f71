import type { Destination } from '#/app/routes';
import { NavigationService } from './navigation';
import { appScheme } from './platform';
import type { Routes } from './routes';
import { NativeGateway } from './shell';
import { type AnswerKey, matchLink, type SitePage } from './siteLinks';

let linked: () => Routes = () => ({});

/** Called once at start for the main stack's routes, which only the app itself knows. The first link asks for them. */
export function linkTo(routes: () => Routes) {
  linked = routes;
}

/** The screen for a link's path: a key, then a value for each of the pattern's names, as far as they go. */
export function handleDeepLink(path: string): Destination | undefined {
  const [key, ...values] = path.split(/[/|?#]/);
  for (const [routeName, route] of Object.entries(linked())) {
    const [own, ...names] = route.path?.split('/') ?? [];
    if (!own || own !== key) continue;
    // Only now may a value's own signs, such as the ":" of an id, be told from those that part the values.
    const plain = values.map(value => value.replace(/%[2-4][\da-f]/gi, decodeURIComponent));
    const params = Object.fromEntries(names.slice(0, values.length).map((name, at) => [name.slice(1), plain[at]]));
    return { routeName, params } as Destination;
  }
  return undefined;
}

/** Opens the screen for a link in the app's own scheme; any other link does nothing. */
export function openDeepLink(link: string | null | undefined) {
  if (!link?.startsWith(appScheme())) return;
  let path: string;
  try {
    path = decodeURI(link.slice(appScheme().length));
  } catch {
    return;
  }
  const screen = handleDeepLink(path);
  if (screen) NavigationService.openFromOutside(screen);
}

/** An address as web views take it; undefined when it leads to no web page. People often leave out the scheme. */
export function webAddress(url: string): string | undefined {
  const address = url.trim();
  if (/^https?:\/\//i.test(address)) return address;
  return /^[\w-]+(\.[\w-]+)+(:\d+)?([/?#]|$)/.test(address) ? `http://${address}` : undefined;
}

const pagesWithScreens: SitePage[] = [
  'QA',
  'Opportunity',
  'Tutorial',
  'Course',
  'CaseList',
  'Institute',
  'Offer',
  'FieldOfStudy',
  'Ranking',
  'QvPlus',
];

/**
 * Opens any link that a user taps: the site's own pages as screens where there is one, other web pages in the shell's
 * web view, telephone numbers and mail addresses in the system's apps. Other schemes could start anything: they do
 * nothing.
 */
export function openLink(url: string, answer?: AnswerKey) {
  const screen = matchLink(url, pagesWithScreens, answer);
  const address = webAddress(url);
  if (screen) NavigationService.navigate(screen);
  else if (address) NativeGateway.openQvWebView(address);
  else if (/^(tel|mailto):/i.test(url)) NativeGateway.openApplicationURL(url);
  else openDeepLink(url);
}
