/*
 * Draws application cases as cards, one kind for studying abroad and one for universities in
 * China. Both put their content into the same pressable frame and describe the case to the
 * checklist through the same helper, differing in the event's prefix. Values that are zero or
 * empty are left out, so a sparse case gives a shorter card without bare labels.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { CaseStudy } from '#/data/content/cases/CaseStudy';
import { getCaseChecklistInfo } from '#/data/content/cases/cases';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Strip } from '#/widgets/frame/Strip';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TagLabel } from '#/widgets/texts/TagLabel';
import { TextHighlight } from '#/widgets/texts/TextHighlight';
import { ChecklistControl } from './ChecklistControl';
import type { Listed } from './useChecklist';

interface Props {
  /**
   * Handed back whole to onPress, so one handler such as openCase can serve a list of cards.
   */
  caseStudy: CaseStudy;
  /** Without it the card takes no presses. */
  onPress?: (caseStudy: CaseStudy) => void;
  /** `false`: it can't be put on a checklist here. */
  withAddToChecklist?: boolean;
  /** How the user came to the case. */
  checklistReferer?: Listed['source_referer'];
}

/** Where most cards lead. */
export const openCase = ({ id }: CaseStudy) =>
  NavigationService.navigate({ routeName: 'case_study', params: { caseId: id } });

/**
 * The frame of both cards. Without onPress it is disabled and no longer one accessible element, so
 * screen readers can reach the parts inside.
 */
const Card = ({ caseStudy, onPress, children }: Props & { children: ReactNode }) => (
  <QvTouchableHighlight
    disabled={!onPress}
    // Screen readers take what is accessible as a whole, and would miss the checklist in it.
    accessible={!!onPress}
    onPress={() => onPress?.(caseStudy)}
    underlayColor={Colors.tapEffectColor}
    style={styles.touch}
  >
    <View style={styles.card}>{children}</View>
  </QvTouchableHighlight>
);

/**
 * Turns a card's props into an entry for the checklist. The event is the prefix followed by the
 * case's original id: "case_" and 12 give case_12.
 */
const listed = ({ caseStudy, checklistReferer }: Props, event: string): Listed => ({
  item: caseStudy,
  source_kind: 'kase',
  source_key: caseStudy.originalId,
  source_referer: checklistReferer,
  read: getCaseChecklistInfo,
  event: event + caseStudy.originalId,
});

/** What the applicant had to show. */
function scoresOf({ gpaScore: { score, scale }, examScore }: CaseStudy) {
  // Zero means no score. A score of 3.7 on a scale of 4 gives "3.70/4.0", without a scale just
  // "3.70", and without a score an empty text that is filtered out below.
  const gpa = score > 0 ? score.toFixed(2) + (scale > 0 ? `/${scale.toFixed(1)}` : '') : '';
  // The same rule for the exams: a toefl of 105 becomes TOEFL with "105", and a 0 becomes an empty
  // text.
  const exams = (['toefl', 'ielts', 'gre', 'gmat', 'lsat'] as const).map(
    exam => [exam.toUpperCase(), examScore[exam] > 0 ? String(examScore[exam]) : ''] as const,
  );
  // GPA stays in front, and the exams follow in the order listed above.
  return [['GPA', gpa] as const, ...exams].filter(([, value]) => value);
}

/** How someone came to study abroad. */
export function CaseCard({ highlightWord, ...props }: Props & { highlightWord?: string }) {
  // The checklist is offered unless the caller passes false; leaving the prop out counts as true.
  const { caseStudy, withAddToChecklist = true } = props;
  const { title, fieldOfStudiesName, degreeDisplay, year, haveStudiedInstituteNames: studied } = caseStudy;
  // An unknown year is 0 and must not show as a chip, so it becomes an empty text, which the
  // filter removes along with other empty names.
  const chips = [fieldOfStudiesName, degreeDisplay, year > 0 ? String(year) : ''].filter(Boolean);
  // Pairs of a degree and the school's name. A degree without a school loses its whole line, label
  // included.
  const schools = [
    [I18n.t.degree_undergraduate, studied.undergrad],
    [I18n.t.degree_master, studied.master],
  ].filter(([, name]) => name);
  return (
    <Card {...props}>
      <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={styles.title}>
        {title}
      </TextHighlight>
      <Strip>
        {chips.map(chip => (
          <TagLabel key={chip} text={chip} />
        ))}
      </Strip>
      <View style={styles.row}>
        <View style={styles.words}>
          <View style={styles.scores}>
            {scoresOf(caseStudy).map(([name, value]) => (
              <Text key={name} style={styles.text}>
                {name}：{value}
              </Text>
            ))}
          </View>
          {schools.map(([degree, name]) => (
            <Text key={degree} numberOfLines={1} style={styles.text}>
              {degree} {name}
            </Text>
          ))}
        </View>
        {withAddToChecklist && (
          <ChecklistControl
            {...listed(props, 'case_')}
            question={{ opportunityKind: I18n.t.profile_histories_case, chekclistKind: I18n.t.checklist_reading }}
            opensForGuests
          />
        )}
      </View>
    </Card>
  );
}

/** How someone came to a university in China. */
export function GaokaoCaseCard({
  isListCard,
  ...props
}: Props & {
  /** Shows that it leads somewhere, in place of the checklist. */
  isListCard?: boolean;
}) {
  // Here too the checklist is on by default, but isListCard overrides it: the arrow shows if
  // either that is set or the checklist is turned off.
  const { caseStudy, withAddToChecklist = true } = props;
  // An institute without a slug gets the placeholder picture instead of its logo. A year of 0 and
  // an empty province are left out of the last row.
  const { institute, fieldOfStudiesName, year, province } = caseStudy;
  return (
    <Card {...props}>
      <View style={styles.row}>
        <Image
          source={institute.slug ? imageSource(institute.logoUrl) : picture('ic_case_unknown')}
          resizeMode="contain"
          style={styles.logo}
        />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.title}>
            {institute.name}
          </Text>
          <Text numberOfLines={1} style={styles.text}>
            {fieldOfStudiesName}
          </Text>
        </View>
        {isListCard || !withAddToChecklist ? (
          <Icon name="angle-right" size={20} color={Colors.text_lv3} />
        ) : (
          <ChecklistControl {...listed(props, 'gkcase_')} />
        )}
      </View>
      <View style={styles.scores}>
        {year > 0 && (
          <Text style={styles.text}>
            {I18n.t.case_year}：{year}
          </Text>
        )}
        {province !== '' && (
          <Text style={styles.text}>
            {I18n.t.province}：{province}
          </Text>
        )}
      </View>
    </Card>
  );
}

/**
 * The words take up the width left in the row, which keeps the checklist or arrow at the right
 * edge. Scores wrap onto further lines when they don't fit.
 */
const styles = StyleSheet.create({
  touch: { backgroundColor: '#fff' },
  card: { paddingVertical: 12, paddingHorizontal: pageEdge, gap: 8 },
  title: texts.sectionTitle,
  text: { ...texts.note, color: Colors.text_lv2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  scores: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  logo: { width: 40, height: 40 },
});
