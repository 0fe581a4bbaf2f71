/*
 * Turns an opportunity into facts with headings and draws them. `factsOf` lists the possible facts
 * of all kinds in one fixed order, then drops what has no body, so a kind shows just what its
 * record fills in. `FactBlock` draws one block of the result and accepts a plain text or a
 * finished element as the body. An element is truthy even if it would draw nothing, so links and
 * people have to be checked before they enter the table.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { webAddress } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { getLinkType, type Opportunity } from '#/data/content/opportunity/Opportunity';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { texts } from '#/widgets/frame/sharedStyles';

/** What isn't known has no body, and doesn't show. */
type Fact = [heading: string, body: ReactNode];
/**
 * Contacts, lecturers and recruiters share this shape, so the components below serve them all.
 */
type Person = Opportunity['event']['contact'];

/** The blocks of the page, each with its facts in order. */
export function factsOf(one: Opportunity): Fact[][] {
  const { t } = I18n;
  const { basic, event, registration, auxiliary } = one;
  const { admission_consultation, phd_open_position: phd } = auxiliary;
  // The wording of a link depends on which field it comes from and on `is_apply`, while `linkTo`
  // decides whether there is a link at all.
  const link = (url: string, name: Parameters<typeof getLinkType>[0]) => linkTo(url, getLinkType(name, one.is_apply));
  const { contact, lecturers } = event;
  const recruiter = registration.method_contact;

  // Blocks and facts appear in this order. Some headings come from the record, because the same
  // field is called differently from kind to kind. Lecturers are tested with `length > 0` and
  // people by name; otherwise their elements would pass the filter below and leave a heading above
  // nothing. A contact without a name is therefore left out, even if it has an address.
  const blocks: Fact[][] = [
    [
      [t.opportunity_v2_organizer, basic.organizer],
      [one.description_type, basic.description],
      [t.opportunity_v2_responsibilities, event.responsibilities],
      [t.opportunity_v2_participating_institute, admission_consultation.institute_participate],
      [t.opportunity_v2_online_platform, admission_consultation.service_platform],
      [t.opportunity_v2_speaker, lecturers.length > 0 && <Lecturers people={lecturers} />],
      [one.honor_type, event.welfare],
      [t.opportunity_v2_schedule, basic.schedule],
      [t.opportunity_v2_how_to_participate, auxiliary.competition.participation_type],
      [one.form_of_play_type, event.form_of_play],
      [one.number_of_recruits_type, registration.number_of_recruits],
      [t.opportunity_v2_costs, event.costs],
    ],
    [
      [one.requirement_overview_type, registration.requirement_overview],
      [one.material_description_type, registration.material_description],
      [t.opportunity_v2_how_to_register, registration.method_process],
      [t.opportunity_v2_submission_instruction, auxiliary.conference.paper_submission_instruction],
      [one.method_website_type, link(registration.method_website, 'method_website')],
    ],
    [
      [t.opportunity_v2_contact, contact.name && <Contact person={contact} />],
      [t.opportunity_v2_professor, recruiter.name && <Recruiter person={recruiter} />],
      [t.opportunity_v2_link, link(event.official_link, 'official_link')],
      [t.opportunity_v2_project_team_website, link(phd.projectgroup_link, 'team_website')],
      [t.opportunity_v2_lab_website, link(phd.laboratory_link, 'lab_website')],
    ],
  ];
  // Facts go first and blocks second, since a block can become empty only by the first filter. If
  // a record fills in nothing but `participation_type`, the three blocks shrink to one fact, none
  // and none, and a single block is returned.
  return blocks.map(facts => facts.filter(([, body]) => body)).filter(facts => facts.length > 0);
}

/**
 * The line is drawn above every fact but the first, so that it separates and doesn't frame. A
 * plain text is wrapped in `Words` because React Native can't show a non-empty string directly
 * inside a `View`.
 */
export const FactBlock = ({ facts }: { facts: Fact[] }) => (
  <View style={styles.block}>
    {facts.map(([heading, body], index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and some kinds have no heading for them
      <View key={index} style={[styles.fact, index > 0 && styles.line]}>
        <Text style={styles.heading}>{heading}</Text>
        {typeof body === 'string' ? <Words>{body}</Words> : body}
      </View>
    ))}
  </View>
);

/**
 * Shared with the apply button of the page, so that both open a website in the same way.
 */
export const openWebsite = (uri: string) => NavigationService.navigate({ routeName: 'webview', params: { uri } });

/** What is no web address, such as a mail address, can still be read. */
function linkTo(url: string, title: string) {
  const address = webAddress(url);
  if (!address) return url && <Words>{url}</Words>;
  return (
    <TextButton
      role="link"
      title={title}
      size={16}
      color="#2b8aec"
      onPress={() => openWebsite(address)}
      style={styles.link}
    />
  );
}

/** To read and to copy from: many name an address or an account to write to. */
const Words = ({ children }: { children: string }) => (
  <Text selectable style={styles.text}>
    {children}
  </Text>
);

/**
 * Either part may be empty and is then left out, without an empty line in its place.
 */
const Introduction = ({ person: { name, introduction } }: { person: Person }) => (
  <>
    {name !== '' && <Text style={styles.name}>{name}</Text>}
    {introduction !== '' && <Words>{introduction}</Words>}
  </>
);

const Lecturers = ({ people }: { people: Person[] }) =>
  people.map((person, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and one may be named twice
    <Introduction key={index} person={person} />
  ));

function Addresses({ person: { email, fax, phone, qq, wechat } }: { person: Person }) {
  const { t } = I18n;
  const addresses = [
    [t.opportunity_v2_email, email],
    [t.opportunity_v2_fax, fax],
    [t.opportunity_v2_tel, phone],
    [t.opportunity_v2_qq, qq],
    [t.opportunity_v2_wechat, wechat],
  ];
  return addresses.map(
    ([label, address]) =>
      address && (
        <Text key={label} selectable style={styles.address}>
          {label}：{address}
        </Text>
      ),
  );
}

/**
 * Shows the name and addresses alone; an introduction or website on the record isn't drawn here,
 * as it is for a recruiter. The name isn't checked, because `factsOf` builds this only for a
 * contact that has one.
 */
const Contact = ({ person }: { person: Person }) => (
  <>
    <Text style={styles.name}>{person.name}</Text>
    <Addresses person={person} />
  </>
);

function Recruiter({ person }: { person: Person }) {
  // Worked out before the markup, because its caption must go when there is no website. What isn't
  // a web address still appears after the caption, as text.
  const website = linkTo(person.website, I18n.t.opportunity_v2_click_person_website);
  return (
    <>
      <Introduction person={person} />
      <Addresses person={person} />
      {website && (
        <View style={styles.website}>
          <Text style={styles.address}>{I18n.t.opportunity_v2_personal_website}：</Text>
          {website}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, backgroundColor: '#fff' },
  fact: { paddingVertical: 16 },
  line: { borderTopWidth: 1, borderColor: Colors.ground },
  heading: { ...texts.sectionTitle, marginBottom: 4 },
  text: texts.reading,
  name: { ...texts.reading, fontWeight: 'bold', color: Colors.text_lv1 },
  address: { ...texts.rowTitle, marginTop: 8 },
  // Easy to hit, but no further from its heading than a text.
  link: { marginVertical: -9 },
  website: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
});
