/*
 * Describes four booking forms as data and gives each a small component that hands it to
 * `BookingForm`. In a form, `sections` is a function from the answers so far to the questions, and
 * `lines` pairs labels with the keys of answers. The pieces that forms have in common are
 * constants and small builders at the top. Keys are what hold a form together: an item's `key` in
 * `sections` has to recur unchanged in `lines` and `sends`. The two institute forms also count a
 * lead through `onBooked`.
 */
import { Analytics } from '#/core/Analytics';
import { byTitle } from '#/widgets/form/ChipsField';
import { type Answers, BookingForm, type Form, Introduction } from './BookingForm';
import { getProvinces } from './queries';
import { ServiceHeader } from './ServiceHeader';

/**
 * The keys are real booleans and not titles, so the answer is `true` or `false`, and `undefined`
 * until the user chooses. `elective` depends on telling those three apart.
 */
const yesOrNo = (yes: string) => [
  { key: true, title: yes },
  { key: false, title: '否' },
];

/** Both what is booked and what the advisers read take a province by its name. */
const provinces = async () => byTitle(...(await getProvinces()).map(({ name }) => name));

/**
 * Serves as the placeholder and as the `required` text, so the hint and the complaint about a
 * missing name stay the same. `phone` and `reach` are used in the same way.
 */
const nickname = '请填写你的姓名或昵称';
const name = { key: 'name', label: '姓名/昵称', placeholder: nickname, required: nickname };
const phone = '请填写手机号，便于我们联系到你';
/**
 * For the institute forms, whose field accepts a phone number or a WeChat name; `phone` asks for a
 * number only.
 */
const reach = '请填写你的联系方式，便于我们联系到你';
/**
 * `as const` keeps `type` as the literal 'textarea'. Without it the type would widen to `string`
 * and no longer single out one sort of field.
 */
const otherInfo = {
  key: 'other_info',
  type: 'textarea',
  placeholder: '如果你有具体的要求、对你目前情况的描述，申请的计划与问题等，你可以在这里告诉我们',
} as const;
/**
 * A section of its own for the forms that are divided by headings. `domesticForm` has a single
 * section, so it spreads `otherInfo` into that and puts the label on the item instead.
 */
const other = { label: '补充信息（选填）', items: [otherInfo] };
/**
 * Takes the grades as arguments because the forms address different people: `chineseForm` runs
 * from 初中 to 高三, `foreignForm` from 大一 to 毕业在职. The key stays `grade`, so `aboutThem` fits both.
 */
const grade = (...titles: string[]) =>
  ({
    key: 'grade',
    label: '当前年级',
    type: 'picker',
    placeholder: '请选择你的年级',
    required: '请选择你的年级',
    options: byTitle(...titles),
  }) as const;
const major = {
  key: 'major',
  label: '在读专业',
  placeholder: '请填写你目前就读的专业',
  required: '请填写你目前就读的专业',
};
/**
 * Has no `required`, and neither do `wantedMajor` and `degree`: users may book before they have
 * decided where or what to study.
 */
const country = { key: 'apply_country', label: '申请国家', placeholder: '请填写你要申请的国家' };
const wantedMajor = { key: 'apply_major', label: '专业', placeholder: '请填写你要申请的专业' };
/**
 * The degrees and their order are left to the form. `foreignForm` starts with 博士 and adds 硕博混申,
 * which `abroadForm` doesn't offer.
 */
const degree = (...titles: string[]) =>
  ({
    key: 'apply_degree',
    label: '就读学位',
    type: 'picker',
    placeholder: '请选择你要就读的学位',
    options: byTitle(...titles),
  }) as const;
/**
 * Pairs of a label and the key of an answer. A form that spreads these must have items with all
 * four keys; `domesticForm` words its labels differently and lists its own.
 */
const aboutThem: Form['lines'] = [
  ['姓名/昵称', 'name'],
  ['联系方式', 'phone_or_wechat'],
  ['院校/高中', 'school'],
  ['当前年级', 'grade'],
];
/**
 * Extends `aboutThem` for the two forms about studying abroad. Both build on `major`, `country`,
 * `degree` and `wantedMajor`, whose keys are the ones named here.
 */
const abroad: Form['lines'] = [
  ...aboutThem,
  ['在读专业', 'major'],
  ['申请国家', 'apply_country'],
  ['申请学位', 'apply_degree'],
  ['申请专业', 'apply_major'],
];

/**
 * Asks for each test score under a key of its own, so `lines` needs four entries for them, where
 * `foreignForm` has one `score` field and one line.
 */
const abroadForm: Form = {
  view: 'qvplus_userform_abroad',
  // Takes no notice of the answers, as this form's questions don't change. It is still a function
  // because `Form` is shared with `chineseForm`, whose questions do.
  sections: () => [
    {
      label: '你的背景',
      items: [
        name,
        { key: 'school', label: '院校/高中', placeholder: '请填写你的学校', required: '请填写你的学校' },
        grade('高一', '高二', '高三', '大一', '大二', '大三', '大四', '研究生在读', '博士生在读', '毕业在职'),
        major,
      ],
    },
    {
      label: '留学意向',
      items: [
        country,
        degree('大学专科', '大学本科', '硕士', '博士'),
        wantedMajor,
        { key: 'score_tofle', label: '考试成绩', placeholder: '托福成绩' },
        { key: 'score_ielts', placeholder: '雅思成绩' },
        { key: 'score_gre', placeholder: 'GRE成绩' },
        { key: 'score_other', placeholder: '其它考试成绩（GMAT等）' },
      ],
    },
    {
      label: '联系方式',
      items: [{ key: 'phone_or_wechat', label: '联系方式', placeholder: phone, required: phone }],
    },
    other,
  ],
  sends: ['major'],
  lines: [
    ...abroad,
    ['托福成绩', 'score_tofle'],
    ['雅思成绩', 'score_ielts'],
    ['GRE成绩', 'score_gre'],
    ['其他成绩', 'score_other'],
    ['其他', 'other_info'],
  ],
};

/**
 * Uses `province` as the key, which is also a field of `Booking`, and names it in `sends`. `lines`
 * repeats it under a label of its own.
 */
const domesticForm: Form = {
  view: 'qvplus_userform_domestic',
  // The provinces are given as a function and not as a list, so defining the form requests
  // nothing. Among the questions, 想了解强基计划 is written out as a pair because its key is shorter than
  // the title shown; `byTitle` takes plain titles.
  sections: () => [
    {
      items: [
        {
          key: 'name',
          label: '姓名',
          placeholder: '请填写学生姓名或称呼方式',
          required: '请填写学生姓名或称呼方式',
        },
        {
          key: 'province',
          label: '选择省份',
          type: 'picker',
          placeholder: '请选择省份',
          required: '请选择省份',
          options: provinces,
        },
        { key: 'school', label: '高中', placeholder: '请填写高中全称', required: '请填写高中全称' },
        {
          key: 'grade',
          label: '选择年级',
          type: 'picker',
          placeholder: '请选择年级',
          required: '请选择年级',
          options: byTitle('初中', '高一', '高二', '高三'),
        },
        {
          key: 'questions',
          label: '学业问题',
          type: 'ticks',
          placeholder: '请选择学业问题',
          required: '请选择学业问题',
          options: [
            ...byTitle(
              '不知道该怎么选科',
              '不知道怎么选专业、选大学',
              '不知道怎么填报志愿',
              '不知道该怎么选择升学路径',
              '想提升综合背景',
            ),
            { key: '想了解强基计划', title: '想了解强基计划/综合评价' },
            ...byTitle('想提升成绩', '想申请中外合作办学和港澳高校'),
          ],
        },
        { key: 'phone_or_wechat', label: '联系方式', placeholder: phone, required: phone },
        { ...otherInfo, label: '补充信息（选填）' },
      ],
    },
  ],
  sends: ['province'],
  lines: [
    ['姓名', 'name'],
    ['所在省份', 'province'],
    ['高中', 'school'],
    ['当前年级', 'grade'],
    ['学业问题', 'questions'],
    ['联系方式', 'phone_or_wechat'],
    ['其他', 'other_info'],
  ],
};

/** How to tell one's subjects depends on the kind of examination, so it is asked after that. */
const elective = ({ is_new_gaokao }: Answers) => {
  // Both variants keep the same key, so `sends` and `lines` need one entry whichever was shown. It
  // is also the key that the question before names in `clears`, since an answer to one variant
  // doesn't suit the other.
  const common = { key: 'elective', label: '选科情况', required: '请选择' };
  // Not answered yet, which differs from a no. Testing for falsehood alone would show the choice
  // between 文科 and 理科 before the user had said anything.
  if (is_new_gaokao === undefined) return [];
  // `false` means the older examination, with two fixed streams. `true` goes on to the text field
  // below, as subjects are then combined freely.
  if (!is_new_gaokao) return [{ ...common, type: 'radio', options: byTitle('文科', '理科') } as const];
  const placeholder = '请输入你的选科情况\n如果还未选科，可以填写选科意向\n如果不明确，可以填写不知道';
  return [{ ...common, type: 'textarea', placeholder } as const];
};

const place = { key: 'school', label: '所在院校', placeholder: '请填写你的学校', required: '请填写你的学校' };
const contact = { key: 'phone_or_wechat', label: '手机号或微信', placeholder: reach, required: reach };

/**
 * The one form here whose questions depend on an answer: choosing 是，新高考 adds a text field for the
 * subjects, and 否 adds two choices.
 */
const chineseForm: Form = {
  view: 'institute_internal_service',
  // Has to be evaluated again when the answers change, because `elective(answers)` adds nothing or
  // one item directly after the question it depends on. The province is kept under `provinces` in
  // this form, and `lines` reads that same key.
  sections: answers => [
    {
      label: '你的背景',
      items: [
        name,
        place,
        grade('初中', '高一', '高二', '高三'),
        {
          key: 'provinces',
          label: '所在省份',
          type: 'picker',
          placeholder: '请选择你的省份',
          required: '请选择你的省份',
          options: provinces,
        },
        {
          key: 'is_new_gaokao',
          label: '是否是新高考',
          type: 'radio',
          required: '请选择',
          options: yesOrNo('是，新高考'),
          clears: 'elective',
        },
        ...elective(answers),
      ],
    },
    {
      label: '联系方式',
      items: [
        { key: 'is_parent', label: '是否是学生家长', type: 'radio', required: '请选择', options: yesOrNo('是') },
        contact,
      ],
    },
    other,
  ],
  sends: ['is_new_gaokao', 'elective'],
  lines: [
    ...aboutThem,
    ['所在省份', 'provinces'],
    ['是否是新高考', 'is_new_gaokao'],
    ['选科情况', 'elective'],
    ['是否是学生家长', 'is_parent'],
    ['其他', 'other_info'],
  ],
};

/**
 * Shares `place` and `contact` with `chineseForm` and the questions about going abroad with
 * `abroadForm`, so a change to those constants shows in two forms.
 */
const foreignForm: Form = {
  view: 'institute_external_service',
  sections: () => [
    {
      label: '你的背景',
      items: [name, place, grade('大一', '大二', '大三', '大四', '研究生在读', '博士生在读', '毕业在职'), major],
    },
    {
      label: '留学意向',
      items: [
        country,
        degree('博士', '硕士', '硕博混申', '其他'),
        wantedMajor,
        { key: 'score', label: '考试成绩（托福、雅思、GRE、GMAT等）', placeholder: '请填写你已有的考试及成绩' },
      ],
    },
    { label: '联系方式', items: [contact] },
    other,
  ],
  sends: ['major'],
  lines: [...abroad, ['考试成绩', 'score'], ['其他', 'other_info']],
};

/**
 * What the two general bookings can be opened with. All of it is optional, so they also open
 * without any parameters.
 */
interface Source {
  from?: string;
  /** Links name these, too; nothing depends on them. */
  kind?: string;
  next?: string;
}

export const AbroadBooking = ({ from }: Source) => (
  <BookingForm form={abroadForm} from={from}>
    <Introduction text="留下你的信息，我们的学业顾问会在24小时内与你取得联系，帮助你了解更多留学信息" />
  </BookingForm>
);

/**
 * Differs from `AbroadBooking` in its form and introduction, and in setting `isHighSchool`.
 */
export const DomesticBooking = ({ from }: Source) => (
  <BookingForm form={domesticForm} from={from} isHighSchool>
    <Introduction text="请填写你的信息，学业顾问会在24小时内与你联系，助你了解更多新高考升学信息" />
  </BookingForm>
);

/**
 * For the institute bookings. `headerType` is required because both the header and the counted
 * lead are named after it.
 */
interface Service {
  /** The service on which the user has tapped. */
  headerType: string;
  from?: string;
}

/**
 * Passed on inside `onBooked`, so opening the form doesn't count by itself. A `headerType` of
 * 'abc' would be reported as 'leads_abc'.
 */
const countLead = (service: string) => Analytics.sendGAIEvent('operation', 'redirect_userform', `leads_${service}`);

export const ChineseInstituteBooking = ({ headerType, from = '' }: Service) => (
  <BookingForm form={chineseForm} from={from} isCard onBooked={() => countLead(headerType)}>
    <ServiceHeader location="chinese" name={headerType} />
  </BookingForm>
);

export const ForeignInstituteBooking = ({ headerType, from }: Service) => (
  <BookingForm form={foreignForm} from={from} isCard onBooked={() => countLead(headerType)}>
    <ServiceHeader location="foreign" name={headerType} />
  </BookingForm>
);
