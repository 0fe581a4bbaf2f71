import { observer } from 'mobx-react-lite';
import { TagPage } from '#/community/tags/TagPage';
import { Spinner } from '#/widgets/frame/Spinner';
import { useInstitutePage } from './page';

/** What the community says about the institute. */
export const Community = observer(({ selectedTabKey }: { selectedTabKey?: string }) => {
  const { slug, names } = useInstitutePage();
  // Threads are found by the name.
  if (names.result.status === 'loading') return <Spinner />;
  const { name, cnName } = names.value ?? {};
  return <TagPage tagKey={slug} tagName={name} tagCnName={cnName} selectedTabKey={selectedTabKey} exclude_ask />;
});
