/*
 * Form fields for a school and a major, each a link that opens another screen and takes the choice
 * back through a callback in the route's parameters. The callback sets the form's value and then
 * closes that screen.
 */
import { NavigationService } from '#/core/navigation';
import { LinkField } from '#/widgets/form/LinkField';
import type { FieldProps } from '#/widgets/form/useForm';
import type { SingleOptionClass } from '#/widgets/pickers/options';
import type { OptionRecord } from '../choice/options';

/**
 * `T` is what the form keeps: a `School`, or the whole option of a major, of which only the title
 * is shown.
 */
interface Props<T> extends FieldProps<T | undefined> {
  label: string;
  placeholder: string;
}

export interface School {
  name: string;
  slug: string;
}

/** The user's school, which a search finds. */
export const SchoolField = ({ onChange, ...field }: Props<School>) => (
  <LinkField
    {...field}
    onPress={() =>
      NavigationService.navigate({
        routeName: 'institute_search',
        params: {
          searchType: 'overseas-assessment',
          // Keeps just these two properties of the result, so nothing else the search passes along
          // ends up in the form.
          onSelectedInstitute: ({ name, slug }) => {
            onChange({ name, slug });
            NavigationService.goBack();
          },
        },
      })
    }
  />
);

/** The user's major, one out of `categories`. */
export const MajorField = ({
  categories,
  value,
  onChange,
  ...field
}: Props<SingleOptionClass> & { categories: OptionRecord[] }) => (
  <LinkField
    {...field}
    value={value?.title}
    onPress={() =>
      NavigationService.navigate({
        routeName: 'assessment_select_fos_category',
        params: {
          defaultCategories: categories.map(({ options: next, ...category }) => ({ ...category, next })),
          onSelected: major => {
            onChange(major);
            NavigationService.goBack();
          },
        },
      })
    }
  />
);
