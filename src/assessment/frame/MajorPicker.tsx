import { useWindowDimensions } from 'react-native';
import { useLoad } from '#/core/useLoad';
import { getMajorOptions } from '#/data/content/fos/majors';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { FilterLists, MARGIN_BOTTOM_TO_SCREEN } from '#/widgets/pickers/FilterLists';
import { OptionGroupClass, type OptionRecord, type SingleOptionClass } from '#/widgets/pickers/options';

interface Props {
  /** Categories with their majors. Without them the service's own are offered. */
  defaultCategories?: OptionRecord[];
  /** Gets the major, which knows its category as `privious`. It is up to the caller to close the page. */
  onSelected: (major: SingleOptionClass) => void;
}

/** Finds a major by its category. */
export function MajorPicker({ defaultCategories, onSelected }: Props) {
  const majors = useLoad(async () => {
    const group = new OptionGroupClass(defaultCategories ?? (await getMajorOptions()).options);
    if (!defaultCategories) group.setSelectedByIndexes([0]);
    return group;
  });
  const height = useWindowDimensions().height - MARGIN_BOTTOM_TO_SCREEN - 64;
  return (
    <NavigationView title="请选择就读的专业">
      <Loaded from={majors}>
        {group => <FilterLists group={group} maximumHeight={height} onSelected={onSelected} />}
      </Loaded>
    </NavigationView>
  );
}
