/*
 * Offers a form field that opens the school search and takes the chosen school back into the form.
 * The choice returns through a callback in the route's parameters.
 */
import type { ComponentProps } from 'react';
import { NavigationService } from '#/core/navigation';
import type { Institute } from '#/data/content/institute/Institute';
import { LinkField } from '#/widgets/form/LinkField';
import type { FieldProps } from '#/widgets/form/useForm';

export type School = Pick<Institute, 'slug' | 'name'>;

/**
 * LinkField's own value and onPress give way to the form's typed value and the navigation below.
 */
interface Props extends FieldProps<School | undefined>, Omit<ComponentProps<typeof LinkField>, 'value' | 'onPress'> {
  /** Both are the search page's. */
  searchType?: string;
  country?: string;
}

/** The user's school, which a search finds. */
export const SchoolField = ({ searchType, country, onChange, ...field }: Props) => (
  <LinkField
    {...field}
    onPress={() =>
      NavigationService.navigate({
        routeName: 'institute_search',
        params: {
          searchType,
          country,
          // Keeps just the two fields of School, then leaves the search page.
          onSelectedInstitute: ({ slug, name }) => {
            onChange({ slug, name });
            NavigationService.goBack();
          },
        },
      })
    }
  />
);
