/*
 * Shows the name and description of one department. It makes the same request as the faculty page
 * and picks the department by its index, as departments have no id here.
 */
import { StyleSheet, Text } from 'react-native';
import { SubPage } from '#/cards/SubPage';
import { Colors } from '#/core/colors';
import { settings } from '#/core/settings';
import { I18n } from '#/i18n/I18n';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { getFaculty } from './queries';

interface Props {
  slug: string;
  /** Its place among the institute's departments. */
  index: number;
}

export const Department = ({ slug, index }: Props) => (
  <SubPage
    title={({ name }) => name + I18n.t.institute_academic_detail}
    request={getFaculty}
    variables={{ slug }}
    institute={one => one}
    share={({ name }) => ({ title: name, link: `${settings.siteHost}m_i-cn/${slug}_yx_${index}` })}
    view={() => `institute_in_${slug}_faculty`}
  >
    {institute => {
      // The index counts from 0 in the order of the answer, so it holds only as long as that order
      // does. An index past the end gives undefined and leads to the empty view.
      const department = institute.getSchoolAndDepartments[index];
      return department ? (
        <TitledCard title={department.name}>
          <Text style={styles.text}>{department.description}</Text>
        </TitledCard>
      ) : (
        <EmptyContentView />
      );
    }}
  </SubPage>
);

const styles = StyleSheet.create({ text: { fontSize: 14, lineHeight: 22, color: Colors.text_lv2 } });
