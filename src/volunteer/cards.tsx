/*
 * Draws volunteers as cards in a list or as the header of a page, out of small shared parts for
 * status, certificate, facts and tags. The components keep no state of their own: what they show
 * comes from props and translations, and taps go out through callbacks or, for the certificate in
 * the header, to a toast. Several optional props carry meaning by their absence, so leaving one
 * out is not the same as passing false or an empty list.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NativeGateway } from '#/core/shell';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { Avatar } from '#/widgets/pictures/Avatar';
import type { VolunteerProfile } from './models';

/**
 * Allows undefined so that callers can pass optional fields of a profile as they are, without
 * filtering them first.
 */
type Parts = readonly (string | number | undefined)[];
/**
 * Drops whatever is falsy before joining, so no separator is left dangling: ['A', undefined, 'B']
 * with ' | ' gives 'A | B'. A number 0 is dropped as well, so a count that may be zero does not
 * belong here. Callers join with '' first to learn whether anything remains, and leave out the
 * line of facts if not.
 */
const joined = (parts: Parts, by: string) => parts.filter(Boolean).join(by);

/** Takes the place of the rows of a list that has none. */
export const NoInfoCard = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View style={styles.empty}>
    <Image source={picture('c2c_img_4')} />
    <Text style={children ? texts.sectionTitle : texts.text}>{text}</Text>
    {children}
  </View>
);

/** Whether a volunteer takes applications. */
const Status = ({ isOpen }: { isOpen: boolean }) => (
  <View style={styles.status}>
    <View style={[styles.dot, { backgroundColor: isOpen ? '#00a854' : Colors.themeRed }]} />
    <Text style={texts.note}>{isOpen ? I18n.t.c2c_gk_open_answer : I18n.t.c2c_gk_stop_answer}</Text>
  </View>
);

/** Says that the service knows the volunteer. */
const Certificate = ({ isExpert }: { isExpert: boolean }) => (
  <View style={styles.certificate}>
    <Image source={picture('c2c_icon')} />
    {isExpert && <Text style={styles.expert}>{I18n.t.c2c_gk_expert}</Text>}
  </View>
);

/**
 * Shared by the card and the header, while the experience card picks only the person and the
 * handler. `isOpen` has three states: true shows a green dot, false a red one, and undefined no
 * status at all. In the card, a `status` passed by the caller takes the place of the one derived
 * from `isOpen`.
 */
interface PersonProps {
  /**
   * The certificate appears if the person is an expert or official, but the word for expert only
   * with `isExpert`. Someone who is both therefore shows as an expert, in the toast of the header
   * too.
   */
  person: VolunteerProfile;
  /** Stand under the name; empty ones are left out. */
  facts: Parts;
  /** Shows whether the volunteer takes applications. */
  isOpen?: boolean;
  /**
   * Without it the touchable is disabled. The header then also drops its button role and the arrow
   * at its end, so it does not look or read as if it could be opened.
   */
  onPress?: () => void;
}

/** A person in a list. */
export const PersonCard = ({
  person: { avatarUrl, name, isExpert, isOfficial },
  facts,
  isOpen,
  status = isOpen !== undefined && <Status isOpen={isOpen} />,
  badge,
  right,
  onPress,
  children,
}: PersonProps & {
  /** What is new; a dot when it is no number. */
  badge?: number | boolean;
  /** Stands at the end of the first line. */
  status?: ReactNode;
  /** Beside what opens the person: a button in a button is out of reach for screen readers. */
  right?: ReactNode;
  /**
   * Drawn under the facts and inside the touchable, so a tap on plain content here opens the
   * person too. Whatever needs its own button goes into `right`, which stands outside of it.
   */
  children?: ReactNode;
}) => (
  <View style={[sharedStyles.card, styles.row]}>
    <QvTouchableWithoutFeedback accessibilityRole="button" disabled={!onPress} onPress={onPress} hitSlop={12}>
      <View style={[styles.row, styles.person]}>
        <View>
          <Avatar completeUrl={avatarUrl} style={styles.avatar} />
          {!!badge && (
            <View accessibilityLabel="未读" style={[styles.badge, badge !== true && styles.count]}>
              {badge !== true && <Text style={styles.number}>{badge}</Text>}
            </View>
          )}
        </View>
        <View style={styles.words}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {(isExpert || isOfficial) && <Certificate isExpert={isExpert} />}
            {status}
          </View>
          {joined(facts, '') !== '' && (
            <Text numberOfLines={1} style={styles.facts}>
              {joined(facts, ' | ')}
            </Text>
          )}
          {children}
        </View>
      </View>
    </QvTouchableWithoutFeedback>
    {right}
  </View>
);

/** The person whom a page is about. */
export const PersonHeader = ({
  person: { avatarUrl, name, isExpert, isOfficial },
  facts,
  isOpen,
  onPress,
}: PersonProps) => (
  <QvTouchableWithoutFeedback disabled={!onPress} accessibilityRole={onPress && 'button'} onPress={onPress}>
    <View style={styles.row}>
      <Avatar completeUrl={avatarUrl} style={styles.portrait} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text style={styles.title}>{name}</Text>
          {(isExpert || isOfficial) && (
            <QvTouchableWithoutFeedback
              accessibilityRole="button"
              accessibilityLabel="认证"
              onPress={() => NativeGateway.toast(isExpert ? '平台认证的专家领航员' : '平台认证的领航员')}
            >
              <View>
                <Certificate isExpert={isExpert} />
              </View>
            </QvTouchableWithoutFeedback>
          )}
          {isOpen !== undefined && <Status isOpen={isOpen} />}
        </View>
        {joined(facts, '') !== '' && <Text style={styles.facts}>{joined(facts, ' | ')}</Text>}
      </View>
      {onPress && <Icon name="angle-right" size={20} color={Colors.text_lv3} />}
    </View>
  </QvTouchableWithoutFeedback>
);

/** The gaokao of a volunteer, in a list. */
export const ExperienceCard = ({
  person: { studies, name, high_school, see_num, collection_num },
  onPress,
}: Pick<PersonProps, 'person' | 'onPress'>) => (
  <QvTouchableWithoutFeedback accessibilityRole="button" disabled={!onPress} onPress={onPress}>
    <View style={[sharedStyles.card, styles.words]}>
      <Text style={texts.sectionTitle}>{studies}</Text>
      <Text style={styles.facts}>{joined([name, high_school], ' · ')}</Text>
      <Text style={texts.note}>{counts({ see_num, collection_num })}</Text>
    </View>
  </QvTouchableWithoutFeedback>
);

/**
 * Zeros are kept, as the numbers go straight into the template and not through the helper that
 * drops falsy parts. The experience card above can use this const although it is declared later,
 * because it is only called on rendering, after the module has loaded.
 */
export const counts = ({ see_num, collection_num }: Pick<VolunteerProfile, 'see_num' | 'collection_num'>) =>
  `${see_num} ${I18n.t.c2c_gk_read} · ${collection_num} ${I18n.t.c2c_gk_collect}`;

/** What somebody was like. With `onChange` the user chooses, else all are on. */
export const CommentTags = ({
  tags,
  chosen,
  onChange,
}: {
  /**
   * Each tag serves as its own React key and as its identity in `chosen`, so the list must not
   * contain the same tag twice.
   */
  tags: readonly string[];
  /**
   * Required in practice as soon as `onChange` is passed: the handler asserts that it exists, and
   * the compiler does not enforce the pair. An empty array means that nothing is chosen, while
   * undefined shows all tags as on.
   */
  chosen?: string[];
  /**
   * Receives a new array and leaves `chosen` unchanged, so the caller has to store the result and
   * pass it back for the tap to show. With ['a', 'b'] chosen, a tap on 'a' gives ['b'] and a tap
   * on 'c' gives ['a', 'b', 'c']. New tags go to the end, so the order is that of choosing, not
   * that of `tags`.
   */
  onChange?: (tags: string[]) => void;
}) => (
  <View style={styles.tags}>
    {tags.map(tag => {
      // `??` replaces only undefined, so a tag missing from a given list stays off; with `||` it
      // would turn on, and no tag could ever be shown as not chosen.
      const isOn = chosen?.includes(tag) ?? true;
      return (
        <QvTouchableWithoutFeedback
          key={tag}
          disabled={!onChange}
          accessibilityRole={onChange && 'checkbox'}
          accessibilityState={onChange && { checked: isOn }}
          onPress={() => onChange?.(isOn ? chosen!.filter(one => one !== tag) : [...chosen!, tag])}
        >
          <View style={[styles.tag, isOn && { borderColor: Colors.themeRed }]}>
            <Text style={[texts.text, { color: isOn ? Colors.themeRed : Colors.text_lv2 }]}>{tag}</Text>
          </View>
        </QvTouchableWithoutFeedback>
      );
    })}
  </View>
);

/**
 * `count` is laid over `badge` when the badge is a number: the dot of 12 by 12 becomes a pill 18
 * high that grows with its digits but is never narrower than it is high. Badge values of 0, false
 * or undefined draw neither. The automatic left margin in `status` pushes it to the end of the
 * name's line, and `flexShrink` on the name lets a long one give way to what follows.
 */
const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 12, paddingTop: 40 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  person: { flex: 1 },
  avatar: { width: 50, height: 50, borderRadius: 25 },
  portrait: { width: 60, height: 60, borderRadius: 30 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: '#ff3b30',
  },
  count: { top: -4, right: -4, width: 'auto', minWidth: 18, height: 18, borderRadius: 9, paddingHorizontal: 4 },
  number: { fontSize: 11, lineHeight: 18, textAlign: 'center', color: '#fff' },
  words: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...texts.sectionTitle, flexShrink: 1 },
  title: { ...texts.pageTitle, flexShrink: 1 },
  facts: { ...texts.text, color: Colors.text_lv2 },
  certificate: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  expert: { ...texts.note, color: Colors.themeRed },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
  dot: { width: 6, height: 6, borderRadius: 3 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.text_lv3,
  },
});
