/*
 * Lists the offers of the user as cards, where a decision can be changed in place, an offer opened
 * in the form, or another one added by hand or from a programme. All these ways end in the same
 * save step, which sends the change, tells the opener and refreshes the list. The form is a screen
 * of its own that gets a callback, and the callback brings the user back here once saving has
 * succeeded. Adding goes through the account check first.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { OfferDecisionTag } from '#/cards/OfferItem';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { formatTime } from '#/core/times';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { withAccount } from '#/core/withAccount';
import type { Offer } from '#/data/content/cases/Offer';
import { getMyOffer, type OfferForm, updateOffer } from '#/data/content/cases/offers';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { SearchItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Skeleton } from '#/widgets/frame/Skeleton';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { chooseProgramOf } from '../programs/ProgramList';
import { choose } from './choices';
import { useReturn } from './useReturn';

/** The offers that the user has reported. */
export const MyOffers = observer(({ gaPrefix, onChanged }: { gaPrefix?: string; onChanged?: () => void }) => {
  // The form can stand on top of the institute and programme lists, so one step back wouldn't be
  // enough to get here.
  const returnHere = useReturn();
  const appState = useAppState();
  const offers = useLoad(getMyOffer);
  // A guest who logs in from this screen gets the list loaded again for the new account.
  useAfterLogIn(offers.refresh);
  const { t } = I18n;
  const { navigate } = NavigationService;

  // When the update rejects, neither the opener nor the list hears of it, and the rejection goes
  // on to the caller: the form or `decide`.
  async function save(form: OfferForm) {
    await updateOffer(form);
    onChanged?.();
    // Awaited, so that whoever waits for the save also waits for the refreshed list.
    await offers.refreshChanged();
  }
  // Changes the decision alone, straight from the card. An offer with an application is named by
  // its key, and two fields are enough. One without is sent with its whole record, and its
  // decision date becomes today, unlike in the form, which starts from the date the offer already
  // has.
  const decide = useAction((offer: Offer, decision: string) => {
    const { applicationKey, offerID, instituteName, programName, term, degree, note } = offer;
    // An empty note goes as undefined, because an empty text is what the form sends to take a note
    // away.
    return save(
      applicationKey
        ? { application_uuid: applicationKey, decision }
        : {
            offer_id: offerID,
            decision,
            decision_date: formatTime(Date.now(), 'YYYY-MM-DD'),
            institute: instituteName,
            program: programName,
            term,
            degree,
            note: note || undefined,
          },
    );
  });

  // Takes an offer to change, a programme to start from, or an empty object for a blank form. The
  // form ignores the offer when there is a programme, so callers give one of the two at most.
  function openForm(about: { offer?: Offer; program?: Program }) {
    navigate({
      routeName: 'offer_editing',
      params: {
        ...about,
        onSubmit: async form => {
          // Has to come before the return: when it rejects, the next line isn't reached and the
          // form stays open with what was typed.
          await save(form);
          returnHere();
        },
      },
    });
  }
  // With the prefix `institute_ex` this counts the page view `institute_ex_offer_new`. The way
  // through the programme list doesn't count it.
  function write() {
    if (gaPrefix) Analytics.sendGAIView(`${gaPrefix}_offer_new`);
    openForm({});
  }
  // The institute picked first leads on to its programmes through `chooseProgramOf`, and the
  // programme picked there opens the form already filled in.
  const findProgram = () =>
    navigate({
      routeName: 'institute_list',
      params: { onSelect: chooseProgramOf(program => openForm({ program })) },
    });
  const add = () =>
    ActionSheet.choose([
      { text: t.offer_write_an_offer, run: write },
      { text: t.offer_view_program_list, run: findProgram },
    ]);

  return (
    <NavigationView
      title={t.offer_my_offer}
      right={<SearchItem label={t.offer_search_for_offer} to={{ routeName: 'offer_search' }} />}
      options={{ forceInset: { bottom: 'never' } }}
    >
      <View style={styles.body}>
        <Loaded from={offers} waiting={<Skeleton rows />}>
          {all =>
            all.length ? (
              <ScrollView style={styles.list} contentContainerStyle={styles.cards}>
                {all.map(offer => (
                  <MyOfferItem
                    // An application whose result isn't known yet has no offer.
                    key={offer.offerID || offer.applicationKey}
                    offer={offer}
                    onPress={() => openForm({ offer })}
                    onDecisionChanged={decision => decide.run(offer, decision)}
                  />
                ))}
              </ScrollView>
            ) : (
              <EmptyContentView text={t.offer_empty_list_tip} />
            )
          }
        </Loaded>
      </View>
      <BottomBar style={styles.bar}>
        <QvTouchableOpacity accessibilityRole="button" onPress={() => withAccount(appState, add)} style={styles.add}>
          <Text style={styles.addText}>{t.share_my_offer}</Text>
          <Image source={picture('program_add')} style={styles.addIcon} />
        </QvTouchableOpacity>
      </BottomBar>
      <LoadingOverlay visible={decide.busy} />
    </NavigationView>
  );
});

interface ItemProps {
  offer: Offer;
  onPress: () => void;
  /**
   * Gets the key of the choice, such as 'rejected', not the text that the sheet shows.
   */
  onDecisionChanged: (decision: string) => void;
}

/**
 * Has two targets: the tag opens the sheet of decisions, the rest of the card opens the form. The
 * decision isn't kept here, so the tag changes only when the parent passes a new offer after the
 * refresh.
 */
function MyOfferItem({ offer, onPress, onDecisionChanged }: ItemProps) {
  // Without a decision date the card says that it is still to be updated. The note takes no room
  // when it is empty.
  const { instituteName, programName, termDisplay, note, decision, decisionDateDisplay: date } = offer;
  return (
    // Not one element for screen readers: the decision has its own press.
    <QvTouchableWithoutFeedback accessible={false} onPress={onPress}>
      <View style={[sharedStyles.card, styles.card]}>
        <View style={styles.row}>
          <Text style={styles.institute}>{instituteName}</Text>
          <Text style={styles.small}>{termDisplay}</Text>
        </View>
        <Text style={styles.program} numberOfLines={2}>
          {programName}
        </Text>
        {note !== '' && <ExpandableText content={note} unfoldedLineNumber={1} />}
        <View style={styles.row}>
          <OfferDecisionTag decision={decision} onPress={() => choose('decision', onDecisionChanged)} />
          <Text style={styles.small}>
            {I18n.t.offer_updated_date}：{date ? <Text style={styles.date}>{date}</Text> : I18n.t.offer_to_be_updated}
          </Text>
        </View>
      </View>
    </QvTouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  list: { backgroundColor: Colors.ground },
  cards: { paddingTop: 10 },
  card: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  institute: { ...texts.text, flex: 1, color: Colors.text_lv2 },
  program: texts.sectionTitle,
  small: texts.note,
  date: { color: Colors.tag },
  bar: { borderTopWidth: 0, backgroundColor: '#23a8ff' },
  add: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44 },
  addText: { ...texts.rowTitle, color: '#fff' },
  addIcon: { width: 16, height: 16 },
});
