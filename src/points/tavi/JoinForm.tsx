/*
 * Collects an application to the campus community and sends it. useForm holds the answers, the
 * rules and the submit handler; the inputs are tied to it by field(name), and the overlay follows
 * its busy flag. After a successful request the screen shows a toast and closes itself.
 */
import { useRoute } from '@react-navigation/native';
import { type School, SchoolField } from '#/cards/SchoolField';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { usePageView } from '#/core/usePageView';
import { FormButton } from '#/widgets/buttons/FormButton';
import { byTitle } from '#/widgets/form/ChipsField';
import { PickField } from '#/widgets/form/PickField';
import { TextField } from '#/widgets/form/TextField';
import { required, useForm } from '#/widgets/form/useForm';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { addApplication } from '../queries';

const grades = byTitle('大一', '大二', '大三', '大四');

/** Applies for a place in the campus community. */
export function QvStoreTVJJoinForm() {
  // Names this very screen, so that the handler can close it after the request.
  const { key } = useRoute();
  usePageView('tavijiang_apply_for');
  // Values and rules share their keys, and the same names are given to field() below. The two
  // picked answers start as undefined, the typed ones as empty text.
  const { field, submit, busy } = useForm(
    {
      name: '',
      institute: undefined as School | undefined,
      grade: undefined as string | undefined,
      fos_key: '',
      phone: '',
      qq: '',
      description: '',
    },
    {
      name: [required('请填写你的真实姓名')],
      institute: [required('请输入并选择你的院校')],
      grade: [required('请选择你的年级')],
      fos_key: [required('请输入你的专业')],
      phone: [required('请输入你的手机号')],
      qq: [required('请输入你的QQ号')],
      description: [required('请输入你的个人经历')],
    },
    async ({ institute, grade, ...answers }) => {
      // The non-null assertions lean on the required rules above: without the rule for institute,
      // reading slug from undefined would throw. The chosen school is reduced to its slug, while
      // the other answers go out under their form names, so those must match the variables of
      // addApplication.
      await addApplication({ ...answers, institute_slug: institute!.slug, grade: grade! });
      // Reached only when the request has resolved. A rejection skips both the toast and the
      // closing, so the form stays open with its answers.
      NativeGateway.toast('申请已提交\n小助手会尽快联系你～');
      NavigationService.close(key);
    },
    { toast: '请填写必填信息' },
  );
  return (
    <NavigationView title="申请加入Tavi">
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={{ padding: pageEdge }}>
        <TextField label="姓名" isRequired placeholder="你的真实姓名" {...field('name')} />
        <SchoolField
          label="院校"
          isRequired
          placeholder="输入并选择你的院校"
          icon="angle-down"
          country="cn"
          {...field('institute')}
        />
        <PickField label="年级" isRequired placeholder="请选择你的年级" options={grades} {...field('grade')} />
        <TextField label="专业" isRequired placeholder="输入你的专业" {...field('fos_key')} />
        <TextField
          label="手机号"
          isRequired
          keyboardType="phone-pad"
          placeholder="输入你的手机号"
          {...field('phone')}
        />
        <TextField label="QQ号" isRequired keyboardType="number-pad" placeholder="输入你的QQ号" {...field('qq')} />
        <TextField
          label="个人经历"
          isRequired
          placeholder="可介绍：组织或管理过的社团、活动、自媒体等"
          {...field('description')}
        />
        <FormButton title="提交预约" onPress={submit} />
      </KeyboardAwareScrollView>
      <LoadingOverlay visible={busy} />
    </NavigationView>
  );
}
