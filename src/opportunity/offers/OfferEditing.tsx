/*
 * Lets the user fill in or correct an offer of admission and passes the result to the caller,
 * which does the saving. The starting values come once from a programme or an existing offer. From
 * then on the form hook holds the values, and the rows, sheets, search screens and date picker
 * write into it. What was there at the start still matters later: it decides which rows are locked
 * and whether an emptied note is sent.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { formatTime } from '#/core/times';
import type { Offer } from '#/data/content/cases/Offer';
import type { OfferForm } from '#/data/content/cases/offers';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { TextField } from '#/widgets/form/TextField';
import { useForm } from '#/widgets/form/useForm';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { Row } from '#/widgets/lists/Row';
import { choiceText, choose, toChoice } from './choices';
import { useDatePicker } from './useDatePicker';
import { useReturn } from './useReturn';

interface Props {
  /** One to change. */
  offer?: Offer;
  /** What a new offer is for. */
  program?: Program;
  /**
   * Saves the offer and closes the form, the screen with this key. When it rejects, the user is told why, and the form
   * stays.
   */
  onSubmit: (form: OfferForm, key: string) => unknown;
}

/** What an offer is for: fixed once it is known. The rest is what has become of it. */
const subject = ['institute', 'program', 'degree', 'term'] as const;

/**
 * A programme wins over an offer. `toChoice` turns 'bachelor' into 'undergrad' and a value that
 * isn't among the choices into an empty text, which leaves that row open for the user. Without a
 * decision date, today is proposed.
 */
const startOf = (offer?: Offer, program?: Program) => ({
  institute: program ? program.instituteNameDisplay : offer?.instituteName,
  program: program ? program.name : offer?.programName,
  degree: toChoice('degree', (program ?? offer)?.degree),
  term: toChoice('term', (program ?? offer)?.term),
  decision_date: offer?.decisionDate || formatTime(Date.now(), 'YYYY-MM-DD'),
  decision: toChoice('decision', offer?.decision),
  note: offer?.note ?? '',
});

/** The form for an offer of admission: a new one, also for a given programme, or one of the user's own. */
export function OfferEditing({ program, onSubmit, ...given }: Props) {
  const { key } = useRoute();
  const offer = program ? undefined : given.offer;
  // Kept from the first render, because `isFixed` and the rule for the note ask what was known at
  // the beginning, not what has been entered since.
  const [start] = useState(() => startOf(offer, program));
  const application_uuid = offer?.applicationKey;
  // The four fields of the subject are taken out of the values and put back only when no
  // application names the offer. For a new offer `offer_id` is undefined. The key of this screen
  // goes along so that the caller can tell which form to close.
  const { values, set, field, submit, busy } = useForm(start, {}, ({ institute, program, degree, term, ...outcome }) =>
    onSubmit(
      {
        ...outcome,
        ...(application_uuid ? { application_uuid } : { institute, program, degree, term }),
        offer_id: offer?.offerID,
        // Only a note that there was can be taken away.
        note: outcome.note || (start.note ? '' : undefined),
      },
      key,
    ),
  );
  // A decision is needed in any case. An existing offer must also have an application or an id to
  // be found by, and a new one all four fields of its subject: with the term still empty,
  // submitting stays disabled.
  const isComplete = Boolean(
    values.decision && (offer ? application_uuid || offer.offerID : subject.every(one => values[one])),
  );
  const returnHere = useReturn();
  const { t } = I18n;
  // Gives `open` for the row of the date and `sheet`, which has to be rendered below for the
  // picker to appear.
  const day = useDatePicker({
    title: t.offer_date,
    date: values.decision_date,
    onChoose: field('decision_date').onChange,
  });
  // Called with the row's name first, it makes the callback for a search screen. Of the record
  // found there only the name is kept. In here `field` is that name and hides the form's function
  // `field`.
  const found =
    (field: 'institute' | 'program') =>
    ({ name }: { name: string }) => {
      returnHere();
      set({ [field]: name });
    };

  // Institute and programme hold plain names that can be shown as they are. Degree, term and
  // decision hold keys, which `choiceText` turns into words.
  const rows: { field: keyof typeof start; title: string; value?: string; change: () => void }[] = [
    {
      field: 'institute',
      title: t.offer_institute,
      value: values.institute,
      change: () =>
        NavigationService.navigate({
          routeName: 'institute_search',
          params: { onSelectedInstitute: found('institute') },
        }),
    },
    {
      field: 'program',
      title: t.offer_program,
      value: values.program,
      change: () => NavigationService.navigate({ routeName: 'program_search', params: { onSelect: found('program') } }),
    },
    {
      field: 'degree',
      title: t.offer_degree,
      value: choiceText('degree', values.degree),
      change: () => choose('degree', field('degree').onChange),
    },
    {
      field: 'term',
      title: t.offer_term,
      value: choiceText('term', values.term),
      change: () => choose('term', field('term').onChange),
    },
    { field: 'decision_date', title: t.offer_date, value: values.decision_date, change: day.open },
    {
      field: 'decision',
      title: t.offer_admission_result,
      value: choiceText('decision', values.decision) || t.offer_update_status,
      change: () => choose('decision', field('decision').onChange),
    },
  ];
  // Looks at `start`, not at the current values, so a row that began empty can be corrected after
  // it was filled. A programme without a usable term locks the other three rows and leaves the
  // term open. With an application all four are locked, even empty ones, since they wouldn't be
  // sent.
  const isFixed = (field: keyof typeof start) =>
    subject.some(one => one === field) && Boolean(application_uuid || start[field]);

  return (
    <NavigationView
      title={t.offer_info}
      right={<RightItem titleContent={{ title: t.offer_submit }} handler={submit} enable={isComplete} />}
    >
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
        {rows.map(({ field, title, value, change }) => (
          <FormRow key={field} title={title} value={value} onPress={isFixed(field) ? undefined : change} />
        ))}
        <View style={styles.note}>
          <TextField label={t.offer_note} multiline placeholder={t.offer_note_placeholder} {...field('note')} />
        </View>
      </KeyboardAwareScrollView>
      {day.sheet}
      <LoadingOverlay visible={busy} />
    </NavigationView>
  );
}

/**
 * Without `onPress` the row is fixed: it can't be pressed, its value turns paler and the arrow is
 * gone.
 */
const FormRow = ({ title, value, onPress }: { title: string; value?: string; onPress?: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" disabled={!onPress} onPress={onPress}>
    <Row title={title}>
      <Text style={[styles.value, !onPress && styles.fixed]} numberOfLines={1}>
        {value}
      </Text>
      {onPress && <Icon name="angle-right" size={20} color={Colors.text_lv3} style={styles.chevron} />}
    </Row>
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  value: { flexShrink: 1, fontSize: 16, color: Colors.text_lv1 },
  fixed: { color: Colors.text_lv3 },
  chevron: { marginLeft: 10 },
  note: { marginHorizontal: pageEdge },
});
