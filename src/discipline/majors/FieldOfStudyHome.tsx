/*
 * Shows one major under tabs: its data sheet, its questions, its opportunities and, for users who
 * mean to study abroad, its programs. FieldOfStudyHome loads the major and passes the querier on
 * to Database, which adds the tag and some courses and hands the loaded values to Sheet. Sheet
 * records the visit and sets out the parts of the data sheet, with a button to follow the tag in
 * its header. The key of the major ties it all together, as it also names the tag and filters
 * courses and opportunities.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useFollowTag } from '#/cards/useFollowTag';
import { TagPage } from '#/community/tags/TagPage';
import { NavigationService } from '#/core/navigation';
import type { Querier } from '#/core/Querier';
import { settings } from '#/core/settings';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { useTabView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { HistoryType, saveBrowsingHistory } from '#/data/community/browsingHistory';
import type { TagResource } from '#/data/community/TagResource';
import { getQATag } from '#/data/community/tags';
import type { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { I18n, message } from '#/i18n/I18n';
import { InstituteList } from '#/institute/list/InstituteList';
import { OpportunityNavList } from '#/opportunity/list/OpportunityNavList';
import { FollowButton } from '#/widgets/buttons/buttons';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { TabbedPage } from '#/widgets/frame/TabbedPage';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { searchCourseCore } from '../courses/queries';
import { DataSheet, SheetHeader } from '../DataSheet';
import { Abroad, Career, Gaokao, Impression, Study } from './majorParts';
import { getFieldOfStudy } from './queries';

/**
 * Only the key is needed. The rest tells how the page was reached and what it should open with.
 */
interface Props {
  fosKey: string;
  /** What it is called until it has loaded. */
  fosName?: string;
  /** The page that shows at first. */
  defaultTab?: string;
  /** The part of the data sheet that shows at first. */
  dbPageKind?: string;
  /** The user comes from those who help examinees. */
  isFromC2C?: boolean;
}

/** All about a major. */
export const FieldOfStudyHome = observer(({ fosKey, fosName, defaultTab, dbPageKind, isFromC2C }: Props) => {
  // Decides whether the tab of programs is there at all; the other three do not depend on the
  // user.
  const { isAbroadStudy } = useAppState().userState;
  const fos = useLoad(getFieldOfStudy, { key: fosKey });
  // An empty name falls back as well, not just a missing one. With neither name the title stays
  // undefined until the major is there.
  const name = fos.value?.localizedName || fosName;
  return (
    <TabbedPage
      defaultTab={defaultTab}
      tabs={() => [
        {
          key: 'database',
          title: 'institute_database',
          icon: 'icon_database',
          page: <Database fos={fos} fosKey={fosKey} name={name} dbPageKind={dbPageKind} isFromC2C={isFromC2C} />,
        },
        { key: 'qa', title: 'institute_qa', icon: 'home_qa', page: <TagPage tagKey={fosKey} /> },
        {
          key: 'opportunity',
          title: 'opportunity_v2_opportunities',
          icon: 'icon_opportunity',
          page: <Opportunities fosKey={fosKey} />,
        },
        ...(isAbroadStudy
          ? [
              {
                key: 'program',
                title: 'offer_program',
                icon: 'icon_program',
                page: (
                  <InstituteList
                    navTitle={name}
                    fosKey={fosKey}
                    gaKind="fos"
                    onSelect={({ slug: instituteSlug }) =>
                      NavigationService.navigate({
                        routeName: 'select_program_list',
                        params: { fosKey, instituteSlug },
                      })
                    }
                  />
                ),
              } as const,
            ]
          : []),
      ]}
    />
  );
});

/**
 * A component of its own, so that the hook runs within the page of this tab and not in
 * FieldOfStudyHome, which holds all of them.
 */
function Opportunities({ fosKey }: { fosKey: string }) {
  // The list itself reports the first showing.
  useTabView('opportunity_list', { first: false });
  return (
    <OpportunityNavList
      opportunityKindKey="fos"
      fieldOfStudyKey={fosKey}
      title={I18n.t.opportunity_v2_opportunities}
      noForceInset
    />
  );
}

interface DatabaseProps extends Pick<Props, 'fosKey' | 'dbPageKind' | 'isFromC2C'> {
  /**
   * Null is the answer for a major that does not exist, for which Database shows the view for
   * deleted content. It differs from undefined, which means that there is no answer yet.
   */
  fos: Querier<{ key: string }, FieldOfStudy | null>;
  name?: string;
}

/**
 * What is left in `sheet` after fos and name are taken out goes on to Sheet unchanged, so a prop
 * added to DatabaseProps reaches it without another line here.
 */
const Database = observer(({ fos, name, ...sheet }: DatabaseProps) => {
  const { fosKey } = sheet;
  // The tag is looked up by the key of the major, the same key under which the tab of questions
  // opens it.
  const tag = useLoad(getQATag, { tag: fosKey });
  // Five courses are enough for the sheet; the search itself is the one that the course pages use.
  const courses = useLoad(searchCourseCore, { field_of_study_keys: [fosKey], size: 5 });
  // Whether the user follows the tag depends on the account, so the tag is asked for again after a
  // login. The major and the courses are the same for everyone and stay.
  useAfterLogIn(tag.refresh);
  // Sharing waits for the major, so a page that is loading or deleted offers none. The path is
  // joined straight onto siteHost, which therefore has to end with a slash. A missing tag or
  // missing courses do not empty the sheet: it then gets undefined and an empty list.
  return (
    <NavigationView
      title={name}
      right={
        fos.value && (
          <ShareItem content={{ title: name ?? '', text: '', link: `${settings.siteHost}zh-cn/fos/${fosKey}` }} />
        )
      }
      options={{ shadow: false }}
    >
      <Loaded from={fos} besides={[tag, courses]} missing={<DeletedContentView />}>
        {one => <Sheet {...sheet} fos={one} tag={tag.value ?? undefined} courses={courses.value ?? []} />}
      </Loaded>
    </NavigationView>
  );
});

/**
 * Here the major is the value itself and no longer a querier, since Sheet is rendered only with a
 * major that has loaded. The type of the courses is taken from the request and follows it when it
 * changes.
 */
interface SheetProps extends Omit<DatabaseProps, 'fos' | 'name'> {
  fos: FieldOfStudy;
  tag?: TagResource;
  courses: Awaited<ReturnType<typeof searchCourseCore>>;
}

const Sheet = observer(({ fos, fosKey, tag, courses, dbPageKind, isFromC2C }: SheetProps) => {
  // Either of two things brings the gaokao part: what the user's own state says, or having come
  // from those who help examinees. Someone with neither sees four parts instead of five.
  const { isGuoNeiShengXue } = useAppState().userState;
  const { fosKey: key, cnName, enName, category, iconUrl } = fos;
  // Depends on the three strings and not on the major as an object. A render or a reload that
  // brings the same strings does not save the visit again.
  useEffect(() => {
    saveBrowsingHistory({ key, cnName, enName }, HistoryType.FieldOfStudy);
  }, [key, cnName, enName]);

  // Reports use the Chinese table whatever language is on screen, so a major counts under one
  // name. A category without a translation goes in as it is: category x and name 数学 give fos_x_数学,
  // to which each part adds its ending, such as _about.
  const view = `fos_${message('fos_category_', category, I18n.tcn) ?? category}_${cnName}`;
  return (
    <DataSheet
      header={
        <SheetHeader icon={iconUrl} name={cnName} note={enName}>
          {tag?.canBeFollowed && <Follow fosKey={fosKey} cnName={cnName} tag={tag} />}
        </SheetHeader>
      }
      defaultPart={dbPageKind}
      parts={[
        {
          key: 'get_to_knew',
          title: 'fos_database_impression',
          view: `${view}_about`,
          content: <Impression fos={fos} />,
        },
        {
          key: 'start_to_learn',
          title: 'fos_database_study',
          view: `${view}_gointo`,
          content: <Study fos={fos} courses={courses} />,
        },
        ...(isGuoNeiShengXue || isFromC2C
          ? [
              {
                key: 'gaokao',
                title: 'fos_database_gaokao',
                view: `${view}_gaokao`,
                content: <Gaokao fos={fos} />,
              } as const,
            ]
          : []),
        {
          key: 'study_abroad',
          title: 'fos_database_application',
          view: `${view}_oversea`,
          content: <Abroad fos={fos} />,
        },
        { key: 'find_a_job', title: 'fos_database_career', view: `${view}_job`, content: <Career fos={fos} /> },
      ]}
    />
  );
});

/** Follows the major's tag. */
const Follow = observer(({ fosKey, cnName, tag }: { fosKey: string; cnName: string; tag: TagResource }) => {
  // Rendered only with a tag that can be followed, so its state is known from the first render.
  // The tag is followed under the Chinese name, while the key of the major goes into the label.
  // The account is renewed after following.
  const appState = useAppState();
  const { on, busy, toggle } = useFollowTag(
    { key: cnName, followed: tag.followed },
    { label: `fos_${fosKey}`, onFollowed: () => appState.renewAccount() },
  );
  // The toggle is handed to withAccount together with the app state and not called directly, since
  // a guest may press the button too.
  return <FollowButton followed={on} loading={busy} onPress={() => withAccount(appState, toggle)} />;
});
