/*
 * Tells who teaches at an institute: a description with figures, the departments, the key and
 * special disciplines, and the laboratories. One request through SubPage brings the whole
 * institute, and each section takes its part of it. Sections without data disappear, apart from
 * the departments, which put a notice in their place. Departments open a page of their own by
 * their index, laboratories their website.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SubPage } from '#/cards/SubPage';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { paragraphs } from '#/core/paragraphs';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { type FactOf, rows } from '#/widgets/lists/Facts';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { getFaculty } from './queries';

/**
 * Shared by the main and the sub programmes, so that both rows of doctoral figures look alike;
 * masters does the same for its two.
 */
const doctoral = { icon: 'university', color: '#5eb85b' } as const;
const masters = { icon: 'building', color: '#fece6c' } as const;

/**
 * A function and not a constant, so that the labels are read from I18n.t at each rendering instead
 * of once at load. The figures belong to the card with the description: where institute.faculty is
 * empty, they are not shown either.
 */
const counts = (): FactOf<Institute>[] => [
  [I18n.t.academician, one => one.numAcademicianFellow, { icon: 'group', color: '#41a6c8', note: '(包含双聘院士)' }],
  [I18n.t.PhD_programs, one => one.numPhdProgram, doctoral],
  [I18n.t.master_programs, one => one.numMasterProgram, masters],
  [I18n.t.PhD_programs_sub, one => one.numPhdSubProgram, doctoral],
  [I18n.t.master_programs_sub, one => one.numMasterSubProgram, masters],
];

/** Who teaches at an institute, and where. */
export const Faculty = ({ slug }: { slug: string }) => (
  <SubPage
    title={I18n.t.institute_academic}
    request={getFaculty}
    variables={{ slug }}
    institute={one => one}
    share={({ name, url }) => ({ title: name, link: url })}
    view={() => `institute_in_${slug}_teachers`}
  >
    {institute => (
      <>
        {institute.faculty !== '' && (
          <TitledCard title={I18n.t.institute_academic_description} rows={rows(institute, counts())} look="tile">
            <ExpandableText content={paragraphs(institute.faculty)} />
          </TitledCard>
        )}
        <TitledCard title={institute.name + I18n.t.institute_faculties}>
          <Departments institute={institute} slug={slug} />
        </TitledCard>
        <Disciplines title={I18n.t.national_key_disciplines_title} lists={institute.keyDisciplines} />
        <Disciplines title={I18n.t.national_special_disciplines} lists={institute.specialDisciplines} />
        <Laboratories lists={institute.keyLabsAndResearchCenters} />
      </>
    )}
  </SubPage>
);

function Departments({ institute, slug }: { institute: Institute; slug: string }) {
  const { name, getSchoolAndDepartments: departments } = institute;
  // The card around this stands in any case, so an empty list needs words of its own.
  if (!departments.length) {
    return (
      <Text style={styles.text}>
        {`暂无${name}院系专业介绍信息，我们正在努力收集${name}院系专业介绍信息。您可以先了解${name}简介、分数线、招生等其他信息`}
      </Text>
    );
  }
  // The index passed on is the place in the full list, and the detail page looks the department up
  // in the answer to the same request. Filtering or sorting the departments before this map would
  // open the wrong one. Those without a description cannot be tapped, as their page would add
  // nothing. In the preview, whitespace characters become spaces, so that 'A', a line break and
  // 'B' take one of the two lines, not both.
  return (
    <FoldableList
      startIndex={5}
      link={[I18n.t.read_more, I18n.t.collapse]}
      contents={departments.map((department, index) => (
        <QvTouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a department is known by its place alone
          key={index}
          style={[styles.department, index > 0 && styles.separator]}
          disabled={!department.description}
          onPress={() =>
            NavigationService.navigate({ routeName: 'institute_academic_detail', params: { slug, index } })
          }
        >
          <Text style={styles.name}>{department.name}</Text>
          {department.description !== '' && (
            <Text style={styles.text} numberOfLines={2}>
              {department.description.replace(/\s/g, ' ')}
            </Text>
          )}
        </QvTouchableOpacity>
      ))}
    />
  );
}

/** How many there are of something. */
const Count = ({ count, label, color }: { count: number; label: string; color: string }) => (
  <View style={styles.count}>
    <Text style={[styles.figure, { color }]}>{count}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/**
 * Serves two fields of the institute, whose groups both have a key and a list of names. The key is
 * the React key and the name of the translated label at once, so it must be unique within the
 * lists and known to I18n.
 */
function Disciplines({ title, lists }: { title: string; lists: Institute['keyDisciplines' | 'specialDisciplines'] }) {
  // Empty groups go before the map, so that the index counts the visible ones. With groups of 0, 3
  // and 2 names, the group of 3 gets index 0 and no line above it, and the group of 2 gets the
  // line.
  const filled = lists.filter(({ values }) => values.length);
  return (
    filled.length > 0 && (
      <TitledCard title={title}>
        {filled.map(({ key, values }, index) => (
          <View key={key} style={[styles.list, index > 0 && styles.separator]}>
            <Count count={values.length} label={I18n.t[key]} color="#31cdcf" />
            <ExpandableText content={values.join('、')} />
          </View>
        ))}
      </TitledCard>
    )
  );
}

/**
 * Groups are taken as they come, so one without entries would show with a count of 0. Within a
 * group the names serve as React keys and therefore have to differ. A laboratory without an
 * address keeps its name but loses the arrow and cannot be tapped.
 */
const Laboratories = ({ lists }: { lists: Institute['keyLabsAndResearchCenters'] }) =>
  lists.length > 0 && (
    <TitledCard title={I18n.t.key_labs_and_research_center_in_this_institute}>
      {lists.map(({ key, values }, index) => (
        <View key={key} style={[styles.list, index > 0 && styles.separator]}>
          <Count count={values.length} label={I18n.t[key]} color="#5c97d7" />
          <FoldableList
            startIndex={3}
            contents={values.map(({ name, url }) => (
              <QvTouchableOpacity
                key={name}
                style={styles.laboratory}
                disabled={!url}
                onPress={() => InstituteRoute.webviewWithSession(url)}
                accessibilityRole="link"
              >
                <Text style={styles.link}>{name}</Text>
                {url !== '' && <Icon name="angle-right" size={20} color={Colors.text_low} />}
              </QvTouchableOpacity>
            ))}
          />
        </View>
      ))}
    </TitledCard>
  );

/**
 * The separator is a border on top, given to entries after the first, so that lines appear between
 * entries and not at the edges of the card.
 */
const styles = StyleSheet.create({
  text: { ...texts.text, color: Colors.text_lv2 },
  separator: { borderTopWidth: 1, borderColor: Colors.separatorGray },
  department: { paddingVertical: 10, gap: 4 },
  name: { ...texts.text, fontWeight: 'bold' },
  list: { paddingBottom: 10 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 6 },
  figure: { fontSize: 36 },
  label: { ...texts.text, flex: 1 },
  laboratory: { flexDirection: 'row', alignItems: 'center', minHeight: 40, gap: 10 },
  link: { ...texts.text, flex: 1, color: Colors.text_lv2 },
});
