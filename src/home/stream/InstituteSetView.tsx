/*
 * Invites the user to set a school and saves the one chosen. The button passes through the account
 * check before it opens the selector; a confirmed choice goes to the save action, which stores it
 * in the app state and then calls the caller back. The kind picks the words and the picture, while
 * the user's stage decides under which degree the school is kept.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Found } from '#/cards/SearchListModal';
import { Colors } from '#/core/colors';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { texts } from '#/widgets/frame/sharedStyles';
import { InstituteSelector } from './InstituteSelector';

const invitations = {
  tongcheng: { text: '设置所在高中，了解同城学校动向\n获取身边资源，参与讨论', button: '开启我的看板' },
  kanban: { text: '设置你的院校，校内资源和讨论\n师兄和师姐，都在这等你', button: '开启校内看板' },
};

interface Props {
  kind: keyof typeof invitations;
  /** Called once the account has its school. */
  onOk?: () => void;
}

/** Stands in place of a list about the user's own school until the account has one. */
export const InstituteSetView = observer(({ kind, onOk }: Props) => {
  const appState = useAppState();
  // The default applies only when the stage is undefined.
  const { stage = 'high_school', isBenKeLiuXue } = appState.userState;
  const { text, button } = invitations[kind];
  const highSchool = isBenKeLiuXue ? 'home_bg_highschool_liuxue_set' : 'home_bg_highschool_set';

  const save = useAction(async (school: Found) => {
    // A postgraduate's school is kept as the undergraduate one; other stages are used as they are,
    // so high_school stays high_school. When saving rejects, the callback below is not reached.
    await appState.setSchool(stage === 'postgraduate' ? 'undergraduate' : stage, school);
    onOk?.();
  });
  return (
    <View style={styles.page}>
      <Text style={styles.text}>{text}</Text>
      <Image source={picture(kind === 'tongcheng' ? highSchool : 'home_bg_institute_set')} />
      <InstituteSelector
        selectConfirm={({ name }) => `确定设置为 ${name} 吗？`}
        onChange={save.run}
        renderContent={open => <Button text={button} onClick={() => withAccount(appState, open)} />}
      />
      <LoadingOverlay visible={save.busy} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 24, paddingVertical: 40, backgroundColor: '#fff' },
  text: { ...texts.text, textAlign: 'center', color: Colors.text_lv2 },
});
