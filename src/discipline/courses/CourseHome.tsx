/*
 * Loads a course by its slug and shows its data sheet, with the community's tag page beside it
 * once the record is there. The record is held by the page itself, and both tabs take their names
 * and keys from it. Asking a question needs a further request, for the course's tag, which the bar
 * item makes on its own.
 */
import { observer } from 'mobx-react-lite';
import { TagPage } from '#/community/tags/TagPage';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { openWithAccount } from '#/core/withAccount';
import { getQATag } from '#/data/community/tags';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { TabbedPage } from '#/widgets/frame/TabbedPage';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { DataSheet, SheetHeader } from '../DataSheet';
import type { CourseRecord } from './CourseRecord';
import { About, Resources } from './courseParts';
import { getCourse } from './queries';

interface Props {
  courseSlug: string;
  /** Openers tell it too, but the record does as well. */
  courseName?: string;
  /** 1 for the community's. */
  defaultTab?: 0 | 1;
}

/** All about a course. */
export const CourseHome = observer(({ courseSlug, defaultTab }: Props) => {
  const from = useLoad(getCourse, { slug: courseSlug });
  const course = from.value;
  // Built before it is known whether there will be tabs, because the same view also stands alone
  // while the course loads, is missing or has failed.
  const database = (
    <NavigationView
      title={course?.name}
      right={
        <>
          <AskItem about={course} />
          <ShareItem
            icon="share-square-o"
            content={
              course && {
                title: course.name,
                text: course.name,
                link: `${settings.siteHost}course_core-cn/${course.slug}/`,
              }
            }
          />
        </>
      }
      options={{ shadow: false }}
    >
      <Loaded from={from} missing={<DeletedContentView />}>
        {one => {
          // Page views carry the Chinese name whatever the language, and each part adds its own
          // ending, such as _about.
          const view = `course_${one.cnName}_dianping`;
          return (
            <DataSheet
              header={<SheetHeader icon={one.iconURL} name={one.cnName} note={one.enName} />}
              reportsFirst={false}
              parts={[
                { key: 'about', title: 'glance', view: `${view}_about`, content: <About course={one} /> },
                { key: 'gointo', title: 'dig_up', view: `${view}_gointo`, content: <Resources course={one} /> },
              ]}
            />
          );
        }}
      </Loaded>
    </NavigationView>
  );
  // The tag page needs the slug and names of the record, so there are no tabs without one. When
  // the course arrives, the view moves into the first tab and is mounted anew; the load belongs to
  // this component and isn't repeated by that.
  if (!course) return database;
  return (
    <TabbedPage
      defaultTab={defaultTab === 1 ? 'QA' : undefined}
      tabs={() => [
        { key: 'Database', title: 'institute_database', icon: 'icon_database', page: database },
        {
          key: 'QA',
          title: 'institute_qa',
          icon: 'home_qa',
          page: <TagPage tagKey={course.slug} tagName={course.name} tagCnName={course.cnName} />,
        },
      ]}
    />
  );
});

/** By itself, so that the tag it waits for doesn't draw the page again. */
const AskItem = observer(({ about }: { about: CourseRecord | null | undefined }) => {
  const appState = useAppState();
  // There is nothing to ask for until the course is known, hence the null. An empty Chinese name
  // gives way to the ordinary one.
  const tag = useLoad(getQATag, about ? { tag: about.cnName || about.name } : null);
  // The tag is read at the time of the tap. If none was found, both params are undefined and the
  // question opens without a default tag.
  const ask = () =>
    openWithAccount(appState, {
      routeName: 'question_ask',
      params: { defaultTag: tag.value?.word, defaultTagName: tag.value?.name },
    });
  // Only a running request disables the item, so a failed one doesn't keep the user from asking.
  return <RightItem titleContent={{ title: I18n.t.tag_ask }} enable={tag.result.status !== 'loading'} handler={ask} />;
});
