/*
 * Draws the grid of gaokao tools for one side and decides where a tap leads. A tap sends an
 * analytics event and then runs one action shared by the whole grid. Two of the keys first wait
 * for the user's own profile; the others go straight to a destination fixed here or, failing that,
 * to the one from the tool box. The loading overlay follows the busy state of that action.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { Destination } from '#/app/routes';
import { ToolCell } from '#/cards/ToolCell';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { getTool, getToolboxAction } from '#/data/configuration/tools';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { Section } from '#/widgets/lists/Section';
import { openOwnHighSchool } from '../centre/Centre';
import { campaignPages, type Side, sideOf } from '../Side';

/** The tools of each side, which have names of their own here. */
const tools: Record<Side, [key: string, name: string][]> = {
  volunteer: [
    ['assessment_gaokao', '志愿填报'],
    ['scoreline', '录取分数线'],
    ['final_exam_question', '高中点评'],
    ['fos_list', '专业'],
    ['institute_cn_benke', '本科排名'],
    ['institute_cn_zhuanke', '专科排名'],
  ],
  recipient: [
    ['c2c_gaokao', '高考领航员'],
    ['institute_cn_benke', '本科排名'],
    ['institute_cn_zhuanke', '专科排名'],
    ['fos_list', '专业'],
    ['final_exam_question', '高中点评'],
    ['assessment_gaokao', '志愿填报'],
    ['scoreline', '录取分数线'],
  ],
};

/**
 * Has to be declared above the record of destinations, which calls it while the module loads.
 */
const institutes = (countryKey: string): Destination => ({
  routeName: 'institute_list',
  params: {
    countryKey,
    isFromTopic: true,
    withCNInstitute: true,
    withForeignInstitute: true,
    isInstituteWhenTapped: true,
  },
});

/** Tools that open otherwise than from the tool box. */
const destinations: Record<string, Destination> = {
  fos_list: { routeName: 'fos_category_list', params: { isFromC2C: true } },
  institute_cn_benke: institutes('cn_ugrd'),
  institute_cn_zhuanke: institutes('cn_jr'),
};

/** The gaokao tools for one side of the programme. */
export const ActivityTool = observer(({ side }: { side: Side }) => {
  const { isTrial, userState, c2cGaokaoState } = useAppState();
  const { scene } = userState;

  const open = useAction(async (key: string) => {
    // Only these two tools depend on the profile; the rest open without waiting for it.
    const ofOwn = key === 'c2c_gaokao' || key === 'final_exam_question';
    // A failed load is turned into undefined, so the tap still leads somewhere: the cases below
    // treat it like a missing profile.
    const own = ofOwn ? await c2cGaokaoState.load().catch(() => undefined) : undefined;
    if (key === 'final_exam_question') return openOwnHighSchool(own, 'redirect_home');
    // A trial user, or one whose profile is missing or incomplete, goes to a campaign page instead
    // of the tool. Which page follows from the current scene, not from the `side` this grid was
    // drawn for.
    if (key === 'c2c_gaokao' && (isTrial || !own?.is_completed)) {
      return NavigationService.navigate({ routeName: campaignPages[sideOf(scene)] });
    }
    if (key === 'c2c_gaokao') return NavigationService.navigate({ routeName: 'c2c_gaokao', params: { setBack: true } });
    // The table here wins over the tool box: 'fos_list' is found in it, 'scoreline' is not and
    // falls through. The `!` silences the compiler, so a key added to a side needs an entry in one
    // of the two.
    NavigationService.navigate(destinations[key] ?? getToolboxAction(key)!);
  });

  return (
    <Section style={styles.tools}>
      {tools[side].map(([key, name]) => (
        <ToolCell
          key={key}
          tool={{ ...getTool(key, scene)!, name }}
          hasNews={key === 'c2c_gaokao' && c2cGaokaoState.profile?.has_unread}
          mark={key === 'assessment_gaokao' && side === 'recipient' ? 'toolbox_assessment_gaokao_icon' : undefined}
          onPress={() => {
            // Uses the name shown here, not the key, as in 'toolbox_专业'; renaming a tool also
            // changes its label in the statistics.
            Analytics.sendGAIEvent('operation', 'enter', `toolbox_${name}`);
            open.run(key);
          }}
          style={styles.tool}
        />
      ))}
      <LoadingOverlay visible={open.busy} />
    </Section>
  );
});

/**
 * A quarter of the width for each tool puts four in a row, so the volunteers' six wrap as 4 and 2,
 * the recipients' seven as 4 and 3.
 */
const styles = StyleSheet.create({
  tools: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 4, paddingBottom: 16, paddingHorizontal: 12 },
  tool: { width: '25%' },
});
