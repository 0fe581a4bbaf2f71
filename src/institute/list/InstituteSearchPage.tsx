import { StyleSheet, Text } from 'react-native';
import { InstituteItem } from '#/cards/InstituteItem';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { EmptyContentView, NoSearchResultEmptyView } from '#/widgets/lists/emptyViews';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import type { EntranceTabKey } from '../kinds';
import { listInstitutes } from './queries';

type Choose = (institute: Institute) => void;

interface Props {
  q?: string;
  /** The code of the only country that is searched. */
  country?: string;
  searchType?: string;
  inputPlaceholder?: string;
  /** Gets the chosen institute, whose page then stays closed. It is up to the caller to close the search. */
  onSelectedInstitute?: Choose;
  /** Called before the back button leaves the page. */
  onClose?: () => void;
  institute_page_defaultTab?: string;
  institute_page_entrance_channel_tab_key?: EntranceTabKey;
}

/** Who takes an assessment may be at a school that the service doesn't know. */
const OtherSchool = ({ onChoose }: { onChoose?: Choose }) => (
  <>
    <EmptyContentView text="什么都没找到？试试输入学校全称～" style={styles.empty} />
    <Text style={styles.hint}>
      {'选定学校后，测评结果更准确。还是搜不到？\n选择'}
      <Text style={styles.link} onPress={() => onChoose?.(new Institute({ slug: 'neither', name: '其他学校' }))}>
        “其他学校”
      </Text>
    </Text>
  </>
);

/** Finds an institute by its name, to open its page or to hand it to the caller. */
export function InstituteSearchPage({
  q,
  country,
  searchType,
  inputPlaceholder,
  onSelectedInstitute,
  onClose,
  institute_page_defaultTab: defaultTab,
  institute_page_entrance_channel_tab_key: entranceChannelTabKey,
}: Props) {
  const { t } = I18n;
  const isAssessment = searchType === 'overseas-assessment';
  const open = ({ slug }: Institute) =>
    NavigationService.navigate({ routeName: 'institute', params: { slug, defaultTab, entranceChannelTabKey } });
  return (
    <SearchPage
      kind={HistoryKind.Institute}
      withBlanks
      q={q}
      placeholder={
        isAssessment
          ? t.overseas_assessment_institute_search_placeholder
          : inputPlaceholder || t.search_institute_you_are_interested_in
      }
      emptyTip={isAssessment || searchType === 'white' ? t.overseas_assessment_institute_search_empty_tip : true}
      onBack={() => {
        onClose?.();
        NavigationService.goBack();
      }}
    >
      {text => (
        <BaseFlatList
          request={listInstitutes}
          variables={{ q: text, include_not_ranked: true, country }}
          keyExtractor={({ slug }) => slug}
          ListEmptyComponent={
            isAssessment ? <OtherSchool onChoose={onSelectedInstitute} /> : <NoSearchResultEmptyView />
          }
          renderItem={({ item }) => <InstituteItem institute={item} whenTapped={onSelectedInstitute ?? open} />}
        />
      )}
    </SearchPage>
  );
}

const styles = StyleSheet.create({
  empty: { paddingBottom: 0 },
  hint: {
    marginTop: 12,
    marginHorizontal: pageEdge,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 24,
    color: Colors.text_lv3,
  },
  link: { color: Colors.linkBlue },
});
