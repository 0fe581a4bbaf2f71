/*
 * Offers three searches around offers: for reported offers, for the programme that a new offer is
 * about, and for a plain name to fill into a form. The first two hand their frame to SearchPage,
 * which calls them back with the text to search for, and a choice there leads on to another route.
 * The last keeps its own text, draws its own box and list, and gives the chosen name to its caller
 * without navigating.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import type { OfferForm } from '#/data/content/cases/offers';
import { searchInstitutes } from '#/data/content/institute/institutes';
import { searchProgram } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { SearchTipEmptyView } from '#/widgets/lists/emptyViews';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import { SearchTextInput } from '#/widgets/search/SearchTextInput';
import { HotMajors } from '../HotMajors';
import { ProgramList } from '../programs/ProgramList';
import { OfferList } from './OfferList';

/** Searches the reported offers. */
export function OfferSearch({ q }: { q?: string }) {
  usePageView('search_offer');
  return (
    <SearchPage
      kind={HistoryKind.Offer}
      q={q}
      placeholder={I18n.t.offer_search_for_offer}
      withBlanks
      suggestions={
        <HotMajors
          onPress={fieldOfStudyKey =>
            NavigationService.navigate({ routeName: 'offer_list', params: { fieldOfStudyKey } })
          }
        />
      }
    >
      {text => <OfferList q={text} />}
    </SearchPage>
  );
}

/**
 * Neither callback is used up here. The chosen programme and onOfferSubmit travel together as
 * parameters of the offer_editing route, so the form there saves through the caller's function,
 * and choosing a programme doesn't call onClose.
 */
interface ProgramProps {
  /** Saves the offer that the user reports for the programme found here. */
  onOfferSubmit: (form: OfferForm) => unknown;
  /** Leaves the search, where going back doesn't. */
  onClose?: () => void;
}

/** Finds the programme that an offer is for, and opens the form for it. */
export const ProgramForOfferSearch = ({ onOfferSubmit, onClose = () => NavigationService.goBack() }: ProgramProps) => (
  <SearchPage
    kind={HistoryKind.Program}
    placeholder={I18n.t.offer_type_major_or_college_name}
    withBlanks
    emptyTip
    onBack={onClose}
  >
    {text => (
      <ProgramList
        q={text}
        onSelect={program =>
          NavigationService.navigate({ routeName: 'offer_editing', params: { program, onSubmit: onOfferSubmit } })
        }
      />
    )}
  </SearchPage>
);

/**
 * What a request takes. OfferItemInput gives only q as variables; offset and size are for the list
 * to add as it pages.
 */
type Page = { q: string; offset: number; size: number };

/**
 * Each kind of name with its request and its texts. The "as const" keeps the text keys as
 * literals, so that I18n.t can be indexed with them; a new entry here at once becomes a valid
 * searchType.
 */
const choosers = {
  Institute: {
    // Both results are narrowed to the name, so that one list and one renderItem can serve either
    // kind.
    search: (page: Page): Promise<{ name: string }[]> => searchInstitutes(page),
    placeholder: 'offer_input_institute_name',
    tip: 'offer_input_institute_name_tip',
  },
  Program: {
    search: (page: Page): Promise<{ name: string }[]> => searchProgram(page),
    placeholder: 'offer_input_program_name',
    tip: 'offer_input_program_name_tip',
  },
} as const;

interface NameProps {
  searchType: keyof typeof choosers;
  /**
   * For use as a screen of its own. Without it the content comes bare, and the host has to frame
   * it.
   */
  withNavBar?: boolean;
  /**
   * Gets the name alone, not the record, and has to close the input itself if it should close.
   */
  onSelect: (name: string) => void;
}

/** Finds the name of an institute or a programme for a form. */
export function OfferItemInput({ searchType, withNavBar, onSelect }: NameProps) {
  // Follows the input on each change. While it is empty the tip stands in place of the list, so no
  // request is made for an empty text.
  const [q, setQ] = useState('');
  const { search, placeholder, tip } = choosers[searchType];
  const content = (
    <View style={styles.page}>
      <View style={styles.field}>
        <SearchTextInput
          autoCorrect={false}
          withBlanks
          placeholder={I18n.t[placeholder]}
          onInputChange={setQ}
          style={styles.text}
        />
      </View>
      {q ? (
        <BaseFlatList
          request={search}
          variables={{ q }}
          renderItem={({ item: { name } }) => (
            <QvTouchableHighlight
              accessibilityRole="button"
              underlayColor={Colors.tapEffectColor}
              onPress={() => onSelect(name)}
              style={styles.name}
            >
              <Text style={styles.text}>{name}</Text>
            </QvTouchableHighlight>
          )}
        />
      ) : (
        SearchTipEmptyView(I18n.t[tip])
      )}
    </View>
  );
  // The same content either way; only the frame differs.
  return withNavBar ? <NavigationView>{content}</NavigationView> : content;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  field: {
    height: 50,
    paddingHorizontal: pageEdge,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  text: texts.rowTitle,
  name: { padding: pageEdge },
});
