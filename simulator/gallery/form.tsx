/*
 * Shows a single form in which each input widget is bound to one key of a shared set of values.
 * The useForm call holds those values and their rules, field(name) hands a widget the props that
 * bind it to its key, and the button runs form.submit. Submitted values come back through a
 * callback as JSON text and are printed below the button. The two school inputs open no picker: a
 * press writes a fixed school through form.set.
 */
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import { FormButton } from '#/widgets/buttons/FormButton';
import { ChipsField } from '#/widgets/form/ChipsField';
import { LinkField } from '#/widgets/form/LinkField';
import { including, LinksField } from '#/widgets/form/LinksField';
import { PickField } from '#/widgets/form/PickField';
import { TextField } from '#/widgets/form/TextField';
import { TickList, TicksField } from '#/widgets/form/TicksField';
import { atMost, required, useForm } from '#/widgets/form/useForm';

const optionsOf = (...titles: string[]) => titles.map(title => ({ key: title, title }));
/**
 * The options come as a function returning a promise, unlike the ready arrays of the other
 * pickers. The third argument of setTimeout is passed on to done, so the promise resolves with
 * both provinces after 2 seconds.
 */
const provinces = () =>
  new Promise<ReturnType<typeof optionsOf>>(done => setTimeout(done, 2000, optionsOf('浙江', '四川')));
/**
 * The keys here are the names that field() and form.set use below. isNew starts as undefined
 * because false is a real answer ("否"), so neither chip's key matches until one is chosen.
 */
const start = {
  name: '',
  score: '',
  average: '',
  story: '',
  grade: '',
  province: '',
  isNew: undefined as boolean | undefined,
  division: '',
  school: undefined as { key: string; name: string } | undefined,
  schools: [{ key: '清华大学', name: '清华大学' }],
  questions: [] as string[],
  fields: ['institute'],
  other: '',
};
const school = { key: '北京大学', name: '北京大学' };

export function Form() {
  const [sent, setSent] = useState('');
  const missing = required('请填写');
  // score, average and other have no rules here. The limit of 20 on story is the same number as
  // the counter on its TextField, so change both together. JSON.stringify drops keys that are
  // undefined but keeps empty strings: a blank score prints as "score":"".
  const form = useForm(
    start,
    {
      name: [missing],
      story: [missing, atMost(20, '最多20个字')],
      grade: [missing],
      province: [missing],
      isNew: [missing],
      division: [missing],
      school: [missing],
      schools: [missing],
      questions: [missing],
      fields: [missing],
    },
    values => setSent(JSON.stringify(values)),
    { toast: '请填写必填信息' },
  );
  // In the school inputs onPress stands after the spread, so it wins over one that field() might
  // supply.
  const { field } = form;
  return (
    <ScrollView
      style={{ backgroundColor: '#fff' }}
      contentContainerStyle={{ padding: 20, paddingTop: STATUSBAR_HEIGHT }}
    >
      <TextField label="姓名" isRequired placeholder="请填写姓名" {...field('name')} />
      <TextField label="分数" digits={3} placeholder="0-750" {...field('score')} />
      <TextField label="平均成绩" decimal placeholder="0-4.0" {...field('average')} />
      <TextField label="描述" isRequired multiline counter={20} placeholder="比如：" {...field('story')} />
      <PickField
        label="年级"
        isRequired
        options={optionsOf('高一', '高二', '高三')}
        placeholder="请选择"
        {...field('grade')}
      />
      <PickField label="省份" isRequired options={provinces} placeholder="请选择" {...field('province')} />
      <ChipsField
        label="是否是新高考"
        isRequired
        rings
        options={[
          { key: true, title: '是，新高考' },
          { key: false, title: '否' },
        ]}
        {...field('isNew')}
      />
      <ChipsField label="文理" isRequired options={optionsOf('文科', '理科')} {...field('division')} />
      <LinkField label="学校" placeholder="选择学校" {...field('school')} onPress={() => form.set({ school })} />
      <LinksField
        label="报考的学校"
        placeholder="选择学校"
        {...field('schools')}
        onPress={() => form.set({ schools: including(form.values.schools, school) })}
      />
      <TicksField
        label="学业问题"
        placeholder="请选择学业问题"
        options={optionsOf('不知道该怎么选科', '想提升成绩', '想了解强基计划/综合评价')}
        {...field('questions')}
      />
      <TickList
        label="希望被解答的领域"
        options={[
          { key: 'institute', title: '帮我了解感兴趣大学', isFixed: true },
          { key: 'none', title: '无', isAlone: true },
          { key: 'other', title: '其它', text: { placeholder: '其它：请说明', ...field('other') } },
        ]}
        {...field('fields')}
      />
      <FormButton title="完成" onPress={form.submit} />
      <Text>{sent}</Text>
    </ScrollView>
  );
}
