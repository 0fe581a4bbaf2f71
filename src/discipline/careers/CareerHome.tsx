/*
 * Draws a career's page as two tabs, one with the data sheet and one with the community's tag
 * page. The sheet loads the record by key and builds its title, share content and two parts from
 * it; the tag page gets only the key and the names that came with the navigation, so it doesn't
 * wait for the record. A null record leads to the view for deleted content.
 */
import { observer } from 'mobx-react-lite';
import { TagPage } from '#/community/tags/TagPage';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { TabbedPage } from '#/widgets/frame/TabbedPage';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { DataSheet, SheetHeader } from '../DataSheet';
import type { Career } from './Career';
import { DigUp, Glance } from './careerParts';
import { getCareer } from './queries';

interface SheetProps {
  careerKey?: string;
  /** The names on the way here; without them the record's own categories stand in page views. */
  gaKey?: string;
  path?: string;
  /** "met" or "dig". */
  defaultDbTab?: string;
}

/** What is known of a career. */
const CareerSheet = observer(({ careerKey, gaKey, path, defaultDbTab }: SheetProps) => {
  // findCareer is declared further down as a const, which works because it is read only when the
  // component draws, after the module has run.
  const career = useLoad(findCareer, { key: careerKey });
  // While there is no record, loading or missing, the title is an empty string and the share item
  // gets no content.
  const { name = '', url = '' } = career.value ?? {};
  return (
    <NavigationView
      title={name}
      right={
        <>
          <RightItem
            titleContent={{ iconName: 'info-circle', label: I18n.t.feedback }}
            enable={career.result.status !== 'loading'}
            handler={() => NavigationService.navigate({ routeName: 'feedback' })}
          />
          <ShareItem content={career.value && { title: name, text: name, link: url }} />
        </>
      }
      options={{ shadow: false }}
    >
      <Loaded from={career} missing={<DeletedContentView />}>
        {one => {
          // An empty gaKey counts as none. With categories c1 and c2 and the name 护士, the first
          // part reports career_c1_c2_护士_about; with a gaKey the record's categories play no part.
          const view = `career_${gaKey || `${one.category1}_${one.category2}_${one.name}`}`;
          return (
            <DataSheet
              header={<SheetHeader icon={one.logoUrl ?? ''} name={one.name} note={path} />}
              defaultPart={defaultDbTab}
              parts={[
                { key: 'met', title: 'glance', view: `${view}_about`, content: <Glance career={one} /> },
                { key: 'dig', title: 'dig_up', view: `${view}_gointo`, content: <DigUp career={one} /> },
              ]}
            />
          );
        }}
      </Loaded>
    </NavigationView>
  );
});

/** A link may lack the key. */
const findCareer = async ({ key }: { key?: string }): Promise<Career | null> => (key ? getCareer({ key }) : null);

/**
 * Extends the sheet's props, so whatever isn't a name for the tag page goes on to CareerSheet
 * unchanged.
 */
interface Props extends SheetProps {
  careerName?: string;
  /** The same in Chinese. */
  careerCnName?: string;
}

/** All about a career: what is known of it, and the community's page. */
export const CareerHome = ({ careerName, careerCnName, ...sheet }: Props) => (
  <TabbedPage
    tabs={() => [
      { key: 'Database', title: 'institute_database', icon: 'icon_database', page: <CareerSheet {...sheet} /> },
      {
        key: 'QA',
        title: 'institute_qa',
        icon: 'home_qa',
        page: <TagPage tagKey={sheet.careerKey ?? ''} tagName={careerName} tagCnName={careerCnName} />,
      },
    ]}
  />
);
