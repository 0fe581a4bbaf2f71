import { observer } from 'mobx-react-lite';
import { settings } from '#/core/settings';
import { NativeGateway } from '#/core/shell';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { WebViewPage } from '#/widgets/web/WebViewPage';

const { mall } = settings;
const signIn = `${mall}oauth_client/login?provider=quorvan&next=${encodeURIComponent(mall)}`;

/** Guests see the mall as anybody does. */
const getAddress = async ({ isTrial }: { uuid: string; isTrial: boolean }) =>
  isTrial ? mall : (await NativeGateway.buildSessionUrl(signIn)) || mall;

interface Props {
  title?: string;
  /** Opened as a screen of its own, it has a way out. */
  canGoBack?: boolean;
}

/** The points mall, a web site of its own. Until it knows who comes, it shows its first page. */
export const MarketWebview = observer(({ title, canGoBack }: Props) => {
  const { uuid, isTrial } = useAppState();
  const address = useLoad(getAddress, { uuid, isTrial });
  return (
    <WebViewPage
      // Another user begins with an empty history, and without the former one's cookies.
      key={uuid}
      incognito
      profile="mall"
      uri={address.value ?? mall}
      navigation={{ title }}
      buttonClear={!canGoBack}
    />
  );
});
