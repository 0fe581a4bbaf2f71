import type { ComponentProps } from 'react';
import { type Found, SearchListModal, schools } from '#/cards/SearchListModal';
import type { Institute } from '#/data/content/institute/Institute';
import { getRegions } from '#/data/content/regions';
import { I18n, type MessageKey } from '#/i18n/I18n';
import type { FrameProps } from '#/widgets/form/FieldFrame';
import { LinkField } from '#/widgets/form/LinkField';
import { PickField } from '#/widgets/form/PickField';
import { TickList } from '#/widgets/form/TicksField';
import type { FieldProps } from '#/widgets/form/useForm';
import type { HelpField } from './models';
import { searchMajors } from './queries';

const chineseName = ({ cnName, name }: Institute) => cnName || name;

/** What can be searched for. The user may add a high school that the service doesn't know. */
const searches = {
  university: {
    request: schools({ institute_kind: '' }, chineseName),
    title: 'c2c_gk_choose_school',
  },
  /** By the names that the user reads everywhere else. */
  institute: { request: schools({}), title: 'c2c_gk_choose_school' },
  highSchool: {
    request: schools({ institute_kind: 'high_school' }, chineseName),
    title: 'c2c_gk_choose_high_school',
  },
  major: { request: searchMajors, title: 'c2c_gk_volunteer_major_error' },
} satisfies Record<string, { request: unknown; title: MessageKey }>;

type SearchProps = Pick<ComponentProps<typeof SearchListModal>, 'renderContent' | 'onChange'> & {
  what: keyof typeof searches;
  title?: string;
  placeholder: string;
};

/** The sheet of a search, and what opens it. */
export const Search = ({
  what,
  title = I18n.t[searches[what].title],
  placeholder,
  onChange,
  renderContent,
}: SearchProps) => (
  <SearchListModal
    request={searches[what].request}
    modalTitle={title}
    modalInputPlaceholder={placeholder}
    onChange={onChange}
    renderContent={renderContent}
    canAdd={what === 'highSchool'}
  />
);

/** Takes one result of a search. */
export const SearchField = ({
  what,
  value,
  onChange,
  placeholder,
  ...frame
}: FieldProps<Found> & FrameProps & Pick<SearchProps, 'what' | 'placeholder'>) => (
  <Search
    what={what}
    placeholder={placeholder}
    onChange={onChange}
    renderContent={open => <LinkField {...frame} placeholder={placeholder} value={value} onPress={open} />}
  />
);

/** There must be a result. */
export const found =
  (message: string) =>
  ({ name }: Found) =>
    name ? undefined : message;

export const provinces = async () => (await getRegions()).map(({ key, name }) => ({ key, title: name }));

/** Where somebody takes the gaokao. */
export const ProvinceField = ({
  value,
  onChange,
  ...field
}: FieldProps<Found> & FrameProps & { placeholder: string }) => (
  <PickField
    {...field}
    options={provinces}
    value={value.key || undefined}
    title={value.name}
    onChange={(key, { title }) => onChange({ key, name: title })}
  />
);

interface HelpListProps {
  names: Record<HelpField, string>;
  help: FieldProps<HelpField[]>;
  /** The words for "other". */
  other: FieldProps<string>;
}

/** What somebody helps with, or wants help with. */
export const HelpList = ({ names, help, other }: HelpListProps) => (
  <TickList
    options={(Object.entries(names) as [HelpField, string][]).map(([key, title]) => ({
      key,
      title,
      text: key === 'other' ? { placeholder: '其它：请说明', ...other } : undefined,
    }))}
    {...help}
  />
);
