/*
 * Wraps the general search list for the choice of a school. The account's degree decides whether
 * high schools or universities are searched, and the title and placeholder follow the same
 * decision. The caller supplies the opening control, the confirmation and what happens with the
 * choice. A search without results offers a way to the feedback page.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { SearchListModal, schools } from '#/cards/SearchListModal';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';

type Props = Pick<ComponentProps<typeof SearchListModal>, 'renderContent' | 'selectConfirm' | 'onChange'>;

/** Lets users find their own school: pupils a high school, all others a university. */
export const InstituteSelector = observer((props: Props) => {
  const { accountInfo } = useAppState();
  const { t } = I18n;
  // Without account info the comparison is false, so a university is asked for.
  const isPupil = accountInfo?.account.orientation_degree === 'high_school';

  // Closes the list before navigating, so that it doesn't stay open over the feedback page.
  const report = (close: () => void) => {
    close();
    NavigationService.navigate({ routeName: 'feedback' });
  };
  return (
    <SearchListModal
      {...props}
      request={schools({ institute_kind: isPupil ? 'high_school' : 'institute' })}
      modalTitle={isPupil ? t.profile_set_Your_high_school_name_is : t.profile_set_Your_university_name_is}
      modalInputPlaceholder={
        isPupil ? t.profile_set_Enter_and_choose_your_high_school : t.profile_set_Enter_and_choose_your_university
      }
      renderEmpty={(_, close) => (
        <Text style={styles.empty}>
          {t.no_search_results}
          {'\n请先填写附近其他学校，并'}
          <Text style={styles.link} onPress={() => report(close)}>
            反馈提交
          </Text>
          {'你的学校全称\n我们将尽快补充'}
        </Text>
      )}
    />
  );
});

const styles = StyleSheet.create({
  empty: { paddingTop: 40, textAlign: 'center', fontSize: 14, lineHeight: 24, color: Colors.text_lv3 },
  link: { color: Colors.linkBlue },
});
