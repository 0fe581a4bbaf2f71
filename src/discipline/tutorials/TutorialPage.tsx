/*
 * Shows one guide as a list of titled sections, with a share button above and a checklist bar
 * below. The guide is loaded by its full id, then flattened into parts whose positions decide what
 * a guest may read. App state drives both halves: logging in lifts the limit on the sections and
 * makes the bar ask again whether the guide is already on the user's checklist. Adding to the
 * checklist takes two steps, a press on the bar and a confirmation in the modal.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { ChecklistAddModal } from '#/cards/ChecklistAddModal';
import { LogInPrompt } from '#/cards/LogInPrompt';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { useChecklist } from '#/cards/useChecklist';
import { Colors } from '#/core/colors';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import type { Tutorial } from '#/data/content/cases/Tutorial';
import type { NewChecklist } from '#/data/content/checklists';
import { I18n } from '#/i18n/I18n';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { Section } from '#/widgets/lists/Section';
import { imageSource } from '#/widgets/pictures/imageSource';
import { getTutorial, getTutorialChecklist } from './queries';

interface Props {
  /** The slug, or the whole id. */
  tutorialId?: string;
  /** What the page is called until it has loaded. */
  title?: string;
  /** What led here, for a checklist that is made of it. */
  checklistReferer?: NewChecklist['source_referer'];
}

/** One guide, step by step. */
export const TutorialPage = observer(({ tutorialId = '', title, checklistReferer }: Props) => {
  // Routes pass either form, so the prefix is added only when it is absent: `x2` becomes
  // `tutorial:x2`, and `tutorial:x2` stays as it is. The load and the page view both use this full
  // form.
  const id = tutorialId.includes('tutorial:') ? tutorialId : `tutorial:${tutorialId}`;
  const from = useLoad(getTutorial, { id });
  // The name needs only the id, so it is complete from the first render and does not wait for the
  // load.
  usePageView(`lxtutorial_${id}`);
  // Undefined until the load has succeeded. Until then the title falls back to the one from the
  // route, and there is no share button.
  const tutorial = from.value;
  return (
    <NavigationView
      title={tutorial?.title || title}
      right={
        tutorial && (
          <ShareItem
            icon="share-square-o"
            content={{
              title: `${I18n.t.tutorial_tutorial}: ${tutorial.title}`,
              text: tutorial.summary.plain,
              link: tutorial.url,
            }}
          />
        )
      }
    >
      <Loaded from={from} missing={<DeletedContentView />}>
        {one => (
          <>
            <View style={sharedStyles.ground}>
              <ScrollView contentContainerStyle={styles.content}>
                <Sections tutorial={one} />
              </ScrollView>
              <ServiceReservationButton
                label="需要制定自己的留学规划？"
                from={`tutorial_${tutorialId}`}
                event={`tutorial_${tutorialId}`}
                style={styles.consult}
              />
            </View>
            <ChecklistBar tutorial={one} referer={checklistReferer} event={`tutorial_${id}`} />
          </>
        )}
      </Loaded>
    </NavigationView>
  );
});

/**
 * `text` is plain text in which `*` marks a bullet. An empty `text` keeps the whole part off the
 * page, its picture included.
 */
interface Part {
  title: string;
  text: string;
  image?: string;
}

/**
 * Puts the guide in reading order: introduction, steps, tips, checklist. Empty parts stay in the
 * array, because the limit for guests counts positions here and not visible sections. With two
 * steps the introduction is 0, the steps are 1 and 2, the tips 3 and the checklist 4.
 */
function partsOf({ summary, steps, tips, checklist }: Tutorial): Part[] {
  const { t } = I18n;
  // The checklist is written with the same `*` that the texts use, so `Sections` can turn both
  // into bullets with one replacement. Two items give two lines, and no items give an empty text
  // and so no section.
  return [
    { title: t.introduction, text: summary.plain },
    ...steps.map(({ title, plain, image_url }) => ({ title, text: plain, image: image_url })),
    { title: t.tips, text: tips.plain },
    { title: t.checklist, text: checklist.map(({ title }) => `*${title}`).join('\n') },
  ];
}

/** The third part is the last one that guests get to see, under a veil. */
const VEILED = 2;

/**
 * Reads `isTrial` inside an observer, so the remaining parts appear as soon as the user has logged
 * in, without loading the guide again.
 */
const Sections = observer(({ tutorial }: { tutorial: Tutorial }) => {
  const { isTrial } = useAppState();
  const parts = partsOf(tutorial);
  // A guest gets the parts 0 to 2, anyone else gets all of them. Cutting comes before the check
  // for empty text: if part 1 is empty, a guest sees parts 0 and 2, and no later part moves up to
  // fill the gap.
  return (isTrial ? parts.slice(0, VEILED + 1) : parts).map(({ title, text, image }, index) => {
    // The position alone is not enough: for a user with an account the part at index 2 is an
    // ordinary one.
    const isVeiled = isTrial && index === VEILED;
    return (
      text !== '' && (
        // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
        <Section key={index} title={title} style={isVeiled && styles.veiled}>
          <View style={sharedStyles.separator} />
          {!!image && <Image source={imageSource(image)} style={styles.image} />}
          <Text style={styles.text}>{text.replaceAll('*', '• ')}</Text>
          {isVeiled && <LogInPrompt />}
        </Section>
      )
    );
  });
});

interface BarProps {
  tutorial: Tutorial;
  referer: Props['checklistReferer'];
  event: string;
}

/** Puts the guide on the user's checklist, or opens that. */
const ChecklistBar = observer(({ tutorial, referer, event }: BarProps) => {
  const { t } = I18n;
  const appState = useAppState();
  // `id` is empty while the guide is not on the checklist, and it picks the label, the icon and
  // the action of the bar. `read` asks for the checklist fields alone, so learning the state anew
  // does not load the whole guide.
  const { id, busy, add, open, refresh } = useChecklist({
    item: tutorial,
    source_kind: 'tutorial',
    source_key: tutorial.id,
    source_referer: referer,
    read: getTutorialChecklist,
    event,
  });
  // The guide may already be on the list of the account that has just logged in. Without asking
  // again, the bar would still offer to add it.
  useAfterLogIn(refresh);
  // Set by a press on the bar while there is no `id`. `withAccount` stands in front of both
  // actions, so asking and opening each need an account.
  const [isAsking, setAsking] = useState(false);
  return (
    <BottomBar>
      <QvTouchableOpacity
        accessibilityRole="button"
        disabled={busy}
        onPress={() => withAccount(appState, id ? open : () => setAsking(true))}
        style={styles.bar}
      >
        <Text style={styles.barText}>
          {id ? t.checklist_see_your_task_checklist : t.checklist_add_to_your_task_checklist}
        </Text>
        <Icon name={id ? 'angle-right' : 'plus'} size={18} color={Colors.themeRed} />
      </QvTouchableOpacity>
      <ChecklistAddModal
        visible={isAsking}
        opportunityKind={t.topics_tutorial}
        chekclistKind={t.checklist_reading}
        onPress={() => {
          // Closes the question before the request starts; from then on `busy` keeps the bar from
          // being pressed again.
          setAsking(false);
          add();
        }}
        onCancel={() => setAsking(false)}
      />
    </BottomBar>
  );
});

const styles = StyleSheet.create({
  /** The last lines stay clear of the button. */
  content: { paddingBottom: 80 },
  consult: { bottom: 20 },
  veiled: { minHeight: 180 },
  image: { width: '100%', height: 140, marginTop: 16 },
  text: { ...texts.reading, marginTop: 16 },
  bar: { flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  barText: { ...texts.rowTitle, color: Colors.themeRed },
});
