/*
 * Two sections that several entrance pages can share: a set of tool tiles and a foldable list of
 * policy documents. The tiles depend on the kind of the surrounding institute, which they take
 * from the page's context, while the list depends on its argument alone.
 */
import { StyleSheet, Text } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { useConsult } from '#/institute/Consultation';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { useInstitutePage } from '#/institute/page';
import { type Tool, ToolTiles } from '#/institute/ToolTiles';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { Section } from '#/widgets/lists/Section';
import type { ChineseAdmission } from './ChineseAdmission';

/** Advice is asked for with a form about a Chinese institute, and from a prompt about a foreign one. */
export function ToolResources({ tools }: { tools: Tool[] }) {
  const { kind } = useInstitutePage();
  // Called for Chinese institutes too, although its result goes unused there: React requires hooks
  // to run in the same order on every render.
  const prompt = useConsult();
  const consult = kind.location === 'chinese' ? InstituteRoute.chinese_service_reservation_form : prompt;
  return (
    <Section title={I18n.t.institute_v2_Tool_Resource}>
      <ToolTiles tools={tools} kind={kind} consult={consult} />
    </Section>
  );
}

/**
 * The first three titles stay visible and the rest unfold. Link and title together form the key,
 * so two documents may share one of them but not both.
 */
export const PolicyBrochure = ({ policies }: Pick<ChineseAdmission, 'policies'>) =>
  policies.length > 0 && (
    <Section title={I18n.t.institute_v2_Policy}>
      <FoldableList
        link
        startIndex={3}
        contents={policies.map(({ title, link }) => (
          <QvTouchableOpacity key={link + title} onPress={() => InstituteRoute.webview(link)} accessibilityRole="link">
            <Text style={styles.policy}>{title}</Text>
          </QvTouchableOpacity>
        ))}
      />
    </Section>
  );

const styles = StyleSheet.create({
  policy: { ...texts.text, paddingBottom: 12 },
});
