/*
 * Puts two items into the bar of an institute's page. A tap on the first hands `ask` to
 * `withAccount` together with the app's state, and `ask` opens the form for a question already
 * tagged with the institute. The second gives name, description and link to the share item.
 */
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { ShareItem } from '#/widgets/frame/ShareItem';

interface Props {
  institute: Institute;
  tintColor?: string;
}

/** In the bar of an institute's page: asks the community about it, and shares it. */
export function AskAndShare({ institute: { name, cnName, instituteDescription, url }, tintColor = 'black' }: Props) {
  const appState = useAppState();
  // The tag is the Chinese name, or `name` where that is missing or empty; the name shown for the
  // tag is `name` in both cases.
  const ask = () =>
    NavigationService.navigate({
      routeName: 'question_ask',
      params: { defaultTag: cnName || name, defaultTagName: name },
    });
  return (
    <>
      <RightItem
        titleContent={{ title: I18n.t.tag_ask }}
        tintColor={tintColor}
        handler={() => withAccount(appState, ask)}
      />
      <ShareItem
        icon="share-square-o"
        content={{ title: name, text: instituteDescription, link: url }}
        tintColor={tintColor}
      />
    </>
  );
}
