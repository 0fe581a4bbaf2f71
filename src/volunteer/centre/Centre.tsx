/*
 * Lays out the home page that both sides of the programme share, and the cards that stand on it.
 * Centre gets one loader from useOwn and gives it to the pull-to-refresh control as well as to
 * Loaded, so a pull renews the very profile that the page shows. Once there is a profile, the
 * caller's `content` turns it into facts, counters, tools and cards, drawn in that order from top
 * to bottom. Counters and tools navigate through `open`, while a LinkCard runs whatever handler it
 * is given.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { ToolCell } from '#/cards/ToolCell';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { Section } from '#/widgets/lists/Section';
import { Avatar } from '#/widgets/pictures/Avatar';
import { CloseItems, ProgrammeItems } from '../entry';
import type { VolunteerProfile } from '../models';
import type { Side } from '../Side';
import { useOwn } from '../useOwn';
import { usePullToRefresh } from './usePullToRefresh';

/**
 * One number under the user's name. The title is also the React key, so two counters of one page
 * can't share a title. With two counters one thin line is drawn, before the second, because place
 * 0 gets none.
 */
interface Counter {
  title: string;
  value: number;
  /**
   * Without it the counter is shown but can't be pressed.
   */
  to?: Destination;
}

/**
 * One cell in the row of tools. The name doubles as the React key, so it has to be unique within a
 * page.
 */
interface Tool {
  name: string;
  icon: PictureName;
  hasNews?: boolean;
  to: Destination;
}

interface Props {
  /** The name of its page view. */
  page: string;
  title: string;
  side: Side;
  /** What the arrow does, if it isn't one step back. */
  onBack?: () => void;
  /** Where the user changes the basic information. */
  basics: Destination;
  /**
   * Runs inside the render callback of Loaded, each time that callback runs, so it has to be a
   * plain function of the profile: it must not call hooks or navigate by itself, only hand back
   * handlers that do.
   */
  content: (own: VolunteerProfile) => {
    /** Stand under the name. */
    facts?: string[];
    counters: Counter[];
    tools: Tool[];
    /** Follows below. */
    cards: ReactNode;
  };
}

/**
 * Returns a handler instead of navigating at once, so `onPress={open(to)}` is fine during render;
 * calling `navigate(to)` in that place would leave the page while it is being drawn.
 */
const open = (to: Destination) => () => NavigationService.navigate(to);

/** The home of one side in the programme. */
export const Centre = observer(({ page, title, side, onBack, basics, content }: Props) => {
  // Has to be the same object for the control below and for Loaded: with a second loader a pull
  // would renew something that the page doesn't show.
  const own = useOwn();
  const refreshControl = usePullToRefresh(own);
  usePageView(page);
  return (
    <NavigationView
      title={title}
      left={<CloseItems onBack={onBack} />}
      right={<ProgrammeItems current="centre" home={side} />}
    >
      <Loaded from={own}>
        {profile => {
          // Worked out again from the profile at hand, so counters, marks for news and cards
          // change together after a refresh.
          const { facts, counters, tools, cards } = content(profile);
          return (
            <ScrollView style={sharedStyles.ground} refreshControl={refreshControl}>
              <Section style={styles.top}>
                <Person own={profile} facts={facts} basics={basics} />
                <View style={styles.row}>
                  {counters.map((counter, place) => (
                    <Fragment key={counter.title}>
                      {place > 0 && <View style={styles.line} />}
                      <CounterCell {...counter} />
                    </Fragment>
                  ))}
                </View>
              </Section>
              <Section style={styles.tools}>
                {tools.map(tool => (
                  <ToolCell
                    key={tool.name}
                    tool={tool}
                    lines={2}
                    hasNews={tool.hasNews}
                    onPress={open(tool.to)}
                    style={styles.tool}
                  />
                ))}
              </Section>
              {cards}
            </ScrollView>
          );
        }}
      </Loaded>
    </NavigationView>
  );
});

interface PersonProps {
  own: VolunteerProfile;
  /** Stand under the name. */
  facts?: string[];
  /**
   * Without it the link at the end of the row is left out.
   */
  basics?: Destination;
  /**
   * Stand below the facts, in the same column as the name.
   */
  children?: ReactNode;
}

/** The user. */
export const Person = observer(({ own, facts = [], basics, children }: PersonProps) => {
  // May be missing, hence the optional chaining below: the avatar then gets no address, and the
  // name comes from the profile alone. The profile's name goes first, and the account's user name
  // steps in when that is empty.
  const account = useAppState().accountInfo?.account;
  // Empty facts are dropped before joining, so no separator is left hanging: ['A', '', 'B']
  // becomes 'A | B'. If nothing remains the line is '' and its Text isn't drawn, which also saves
  // the gap it would take.
  const line = facts.filter(Boolean).join(' | ');
  return (
    <View style={styles.row}>
      <Avatar completeUrl={account?.avatarUrl} style={styles.avatar} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={texts.pageTitle}>
          {own.name || account?.userName}
        </Text>
        {line !== '' && <Text style={texts.note}>{line}</Text>}
        {children}
      </View>
      {basics && (
        <QvTouchableOpacity accessibilityRole="link" onPress={open(basics)} style={styles.link}>
          <Text style={styles.grey}>{I18n.t.c2c_gk_personal_information}</Text>
          <Icon name="angle-right" size={18} color={Colors.text_lv3} />
        </QvTouchableOpacity>
      )}
    </View>
  );
});

/**
 * Without `to`, the role and the handler are both undefined and the touchable is disabled, so the
 * counter isn't announced as a link that leads nowhere.
 */
const CounterCell = ({ title, value, to }: Counter) => (
  <QvTouchableOpacity accessibilityRole={to && 'link'} disabled={!to} onPress={to && open(to)} style={styles.counter}>
    <Text style={styles.grey}>{title}</Text>
    <Text style={texts.sectionTitle}>{value}</Text>
  </QvTouchableOpacity>
);

/** Leads somewhere, on a ground of its own. */
export const LinkCard = ({
  title,
  text,
  image,
  color,
  onPress,
}: {
  title: string;
  text: string;
  /**
   * A name that `picture` resolves to an image source, not an address.
   */
  image: PictureName;
  color: string;
  /**
   * Called as it is. The card doesn't navigate by itself, so a caller can report an event first.
   */
  onPress: () => void;
}) => (
  <QvTouchableWithoutFeedback accessibilityRole="link" onPress={onPress}>
    <View style={[styles.card, { backgroundColor: color }]}>
      <View style={styles.words}>
        <Text style={texts.sectionTitle}>{title}</Text>
        <Text style={styles.grey}>{text}</Text>
      </View>
      <Image source={picture(image)} style={styles.picture} />
    </View>
  </QvTouchableWithoutFeedback>
);

/** To the reviews of the user's high school, or to a search for it. */
export function openOwnHighSchool(own: VolunteerProfile | undefined, event = 'redirect_center') {
  // Missing when there is no profile yet or no school in it; an empty slug counts as missing too,
  // and both lead to the search. The event is sent before navigating and is the same for both
  // ways, so it doesn't tell them apart.
  const slug = own?.high_school_slug;
  Analytics.sendGAIEvent('operation', event, 'dianping_highschool');
  NavigationService.navigate(
    slug
      ? { routeName: 'high_school_database', params: { slug, defaultTab: 'dianping' } }
      : { routeName: 'high_school_search_view', params: { needFeedback: true, isFromDianping: true } },
  );
}

/**
 * Leaves out the second argument of openOwnHighSchool, so its presses are reported with the
 * default event 'redirect_center'.
 */
export const HighSchoolCard = ({ own }: { own: VolunteerProfile }) => (
  <LinkCard
    title={I18n.t.c2c_gk_comment_my_highschool}
    text={I18n.t.c2c_gk_comment_my_highschool_desc}
    image="c2c_gk_highschool"
    color="#f4f0ff"
    onPress={() => openOwnHighSchool(own)}
  />
);

/** To the community's page about the gaokao; `text` says what the user can do there. */
export const CommunityCard = ({ text }: { text: string }) => (
  <LinkCard
    title={I18n.t.c2c_gk_academic_QA_community}
    text={text}
    image="c2c_gk_qa"
    color="#eafaf3"
    onPress={open({ routeName: 'tag', params: { tagKey: '高考' } })}
  />
);

/**
 * In `grey` the spread comes first so that the colour after it wins. `counter` has flex 1, which
 * gives the counters equal widths and puts the line between two of them in the middle.
 */
const styles = StyleSheet.create({
  top: { gap: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 60, height: 60, borderRadius: 30 },
  words: { flex: 1, gap: 4 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  grey: { ...texts.text, color: Colors.text_lv2 },
  counter: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 30 },
  line: { width: 1, height: 20, backgroundColor: Colors.separatorGray },
  tools: { flexDirection: 'row', justifyContent: 'space-around', paddingHorizontal: 0 },
  tool: { flex: 1, paddingTop: 0 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 10, padding: 12, borderRadius: 8 },
  picture: { width: 60, height: 60, resizeMode: 'contain' },
});
