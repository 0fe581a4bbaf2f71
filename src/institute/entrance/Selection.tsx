/*
 * Shows one load of selection data as three blocks: the selection types as tiles, the policy
 * documents and a set of tools. Tools with a function open a page or a tag; the others carry none
 * and rely on the consult action that ToolResources passes along.
 */
import { settings } from '#/core/settings';
import { I18n } from '#/i18n/I18n';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { Section } from '#/widgets/lists/Section';
import { EntrancePage } from './EntrancePage';
import { getSelections } from './queries';
import { PolicyBrochure, ToolResources } from './sections';

/**
 * The host is joined without a slash, so the setting has to end in one. It is read once, when the
 * module loads.
 */
const guide = `${settings.siteHost}solution-cn/view/s6nqpg0NeqHE`;

/** The ways into a Chinese institute besides the college entrance examination. */
export const Selection = () => (
  <EntrancePage view="psselection" request={getSelections}>
    {({ selections, policies }) => (
      <>
        <Section title={I18n.t.institute_v2_Personalized_Selection_Type} look="tile" rows={selections} />
        <PolicyBrochure policies={policies} />
        <ToolResources
          tools={[
            ['查看指南', 'institute_navigation_airplane', () => InstituteRoute.webview(guide)],
            ['我适合哪种', 'institute_navigation_learn'],
            ['培养与成长', 'institute_navigation_package_white'],
            ['讨论自主招生', 'institute_navigation_photo', () => InstituteRoute.tag('自主招生')],
            ['讨论高考专项计划', 'institute_navigation_whiteboard', () => InstituteRoute.tag('农村专项')],
          ]}
        />
      </>
    )}
  </EntrancePage>
);
