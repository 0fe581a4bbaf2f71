/*
 * Presents a notable person: picture and name, the schools attended as a line of steps, and the
 * life story. SubPage loads the person by id, while the slug serves just the shared link and the
 * label of the page view. The steps keep the order of the answer, and their place in it decides
 * where the joining line begins and ends. A tap on a school or a field of study leads to its own
 * page.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { SubPage } from '#/cards/SubPage';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { alumnusPictureUrl } from '#/core/siteAddresses';
import type { InstitutePersons } from '#/data/content/institute/InstitutePersons';
import { I18n, message } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { imageSource } from '#/widgets/pictures/imageSource';
import { getAlumnus } from './queries';

/**
 * The type of one entry, taken from the list itself so that it follows any change to the data.
 */
type Education = InstitutePersons['education'][number];

/** Every tap counts, whether or not it leads anywhere. */
function openSchool({ degree, instituteSlug: slug }: Education) {
  // Has to come before the check of the slug, or taps on schools without a page would go
  // uncounted. The label begins with highschool for other degrees as well.
  Analytics.sendGAIEvent('operation', 'redirect', `highschool_${slug}_from_alumnus`);
  // A school without a slug has no page to open. Its name stays tappable all the same, merely
  // without the colour of a link.
  if (!slug) return;
  // The degree, not the school's own record, chooses the page: 'high_school' opens the database,
  // any other value the institute page.
  if (degree === 'high_school') NavigationService.navigate({ routeName: 'high_school_database', params: { slug } });
  else NavigationService.navigate({ routeName: 'institute', params: { slug, referer: 'alumnus' } });
}

const openField = (fosKey: string) => NavigationService.navigate({ routeName: 'field_of_study', params: { fosKey } });

interface Props {
  /**
   * Goes out as person_ids, the name that the request uses even for a single person.
   */
  id: string;
  /** Of the school on whose page the person stood. */
  slug: string;
}

/** Someone notable, and where they have studied. */
export const Alumnus = ({ id, slug }: Props) => (
  <SubPage
    title={I18n.t.institute_alumni}
    request={getAlumnus}
    variables={{ person_ids: id }}
    share={person => ({
      title: person.name,
      text: person.descripition,
      link: `${settings.siteHost}m_i-cn/${slug}_z_${person.id}`,
    })}
    view={() => `institute_in_${slug}_alumnu`}
    missing={<DeletedContentView />}
  >
    {({ name, profile, education, descripition }) => (
      <>
        <TitledCard style={styles.header}>
          <Image source={imageSource(alumnusPictureUrl(profile))} style={styles.picture} />
          <Text style={styles.name}>{name}</Text>
        </TitledCard>
        {education.length > 0 && (
          <TitledCard title={I18n.t.institute_academic_information}>
            {education.map((one, index) => (
              <Step
                // biome-ignore lint/suspicious/noArrayIndexKey: the same school may come twice
                key={index}
                education={one}
                isFirst={index === 0}
                isLast={index === education.length - 1}
              />
            ))}
          </TitledCard>
        )}
        <TitledCard title={I18n.t.institute_personal_details}>
          <Text style={styles.text}>{descripition}</Text>
        </TitledCard>
      </>
    )}
  </SubPage>
);

interface StepProps {
  education: Education;
  /**
   * Hides the piece of line above the dot, as isLast hides the one below. A person with a single
   * school has both set, and the dot stands alone.
   */
  isFirst: boolean;
  isLast: boolean;
}

/** A school on the way, joined to those before and after it by a line. */
function Step({ education, isFirst, isLast }: StepProps) {
  // Field name and key are separate: a name without a key is shown as plain text that does nothing
  // when tapped, and without a name the whole line is left out.
  const { degree, instituteName, instituteSlug, instituteLogo, fieldOfStudyKey, fieldOfStudyName } = education;
  // The degree has a fixed width, 30 in Chinese and 100 otherwise, so that the dots of all steps
  // stand in one column. The path stretches to the height of its row, and the two pieces of line
  // share what the dot leaves, which makes the line run on from step to step.
  return (
    <View style={styles.step}>
      <Text style={[styles.degree, { width: I18n.isChinese ? 30 : 100 }]}>{message('institute_famous_', degree)}</Text>
      <View style={styles.path}>
        <View style={[styles.line, isFirst && styles.hidden]} />
        <Image source={picture('institute_famous_dot')} />
        <View style={[styles.line, isLast && styles.hidden]} />
      </View>
      <Image source={imageSource(instituteLogo)} style={styles.picture} />
      <View style={styles.names}>
        <Text style={[styles.school, instituteSlug !== '' && styles.link]} onPress={() => openSchool(education)}>
          {instituteName}
        </Text>
        {fieldOfStudyName !== '' && (
          <Text style={styles.text}>
            {I18n.t.profile_major}：
            <Text
              style={fieldOfStudyKey !== '' && styles.link}
              onPress={fieldOfStudyKey ? () => openField(fieldOfStudyKey) : undefined}
            >
              {fieldOfStudyName}
            </Text>
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The hidden style uses opacity rather than leaving the piece out: it still takes its half of the
 * height and keeps the dot in the middle. The picture's radius of 25 is half its side of 50, which
 * makes a circle.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 50, height: 50, borderRadius: 25 },
  name: { ...texts.sectionTitle, flex: 1 },
  text: { ...texts.text, color: '#71777D' },
  step: { flexDirection: 'row', alignItems: 'center', minHeight: 80, gap: 10 },
  degree: texts.text,
  path: { alignSelf: 'stretch', alignItems: 'center' },
  line: { flex: 1, width: 2, backgroundColor: Colors.separatorGray },
  hidden: { opacity: 0 },
  names: { flex: 1, gap: 4, paddingVertical: 8 },
  school: { ...texts.text, fontWeight: 'bold' },
  link: { color: '#3377FF' },
});
