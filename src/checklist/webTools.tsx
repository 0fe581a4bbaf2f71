/*
 * Shows web pages inside the app. Two of the components open fixed pages of one service and differ
 * only in the last part of the path, while the third takes a whole address and adds nothing to it.
 */
import { observer } from 'mobx-react-lite';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { WebViewPage } from '#/widgets/web/WebViewPage';

/** A page of the AI assistant's service, which knows the user by the address. */
const AssistantPage = observer(({ page }: { page: string }) => {
  // Without the defaults, a missing value would go out as the word `undefined`.
  const { token = '', clientId = '' } = useAppState().ondrel;
  // Escaped, as a `&` would otherwise end the value: `a&b` goes out as `a%26b`.
  const values = `token=${encodeURIComponent(token)}&client_id=${encodeURIComponent(clientId)}`;
  return (
    <WebViewPage
      uri={`${settings.aiService}/gaokao-voluntary-filling/${page}?${values}`}
      navigation={{ title: I18n.t.home_tool, right: false }}
      onMessage={({ nativeEvent }) => {
        // Other messages from the page are ignored.
        if (nativeEvent.data === 'open_guanjia') NavigationService.navigate({ routeName: 'guanjia_info' });
      }}
    />
  );
});

export const SchoolSelectionTool = () => <AssistantPage page="spchoose_h5" />;
export const MySelectProgramList = () => <AssistantPage page="spchoose_app_my_list" />;

/** Where one applies for a programme. */
export const ProgramApplyWebview = ({ webLink }: { webLink: string }) => (
  <WebViewPage uri={webLink} navigation={{ title: '', right: false }} />
);
