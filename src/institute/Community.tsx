import { observer } from 'mobx-react-lite';
import { TagPage } from '#/community/tags/TagPage';
import { useLoad } from '#/core/useLoad';
import { Spinner } from '#/widgets/frame/Spinner';
import { useInstitutePage } from './page';
import { getInstituteNames } from './queries';

/** What the community says about the institute. */
export const Community = observer(({ selectedTabKey }: { selectedTabKey?: string }) => {
  const { slug } = useInstitutePage();
  const { result, value } = useLoad(getInstituteNames, { slug });
  // Threads are found by the name.
  if (result.status === 'loading') return <Spinner />;
  return <TagPage tagKey={slug} tagName={value?.name} selectedTabKey={selectedTabKey} exclude_ask />;
});
