/*
 * Shows the title of the chosen major in a link field and, on a press, opens a screen to pick
 * another. That screen gets each category with its `options` renamed to `next`, and hands the
 * choice back through `onSelected`.
 */
import { NavigationService } from '#/core/navigation';
import { LinkField } from '#/widgets/form/LinkField';
import type { FieldProps } from '#/widgets/form/useForm';
import type { SingleOptionClass } from '#/widgets/pickers/options';
import type { OptionRecord } from '../choice/options';

interface Props extends FieldProps<SingleOptionClass | undefined> {
  label: string;
  placeholder: string;
  categories: OptionRecord[];
}

/** The user's major, one out of `categories`. */
export const MajorField = ({ categories, value, onChange, ...field }: Props) => (
  <LinkField
    {...field}
    value={value?.title}
    onPress={() =>
      NavigationService.navigate({
        routeName: 'assessment_select_fos_category',
        params: {
          defaultCategories: categories.map(({ options: next, ...category }) => ({ ...category, next })),
          // The value is set first; the page stays open until `goBack` is called here.
          onSelected: major => {
            onChange(major);
            NavigationService.goBack();
          },
        },
      })
    }
  />
);
