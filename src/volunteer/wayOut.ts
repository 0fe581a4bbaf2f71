import { NavigationService, type OpenRoute } from '#/core/navigation';
import { campaignPages } from './Side';

type Begins = (screen: Pick<OpenRoute, 'routeName' | 'params'>) => boolean;

/** Whether a visit to the programme begins with this screen, if it is the oldest of its kind. */
export const beginsVisit: Begins = ({ routeName, params }) =>
  Object.values<string>(campaignPages).includes(routeName) || params?.setBack === true;

const beginsSignUp: Begins = ({ routeName, params }) => routeName === 'c2c_gk_volunteer_basic_info' && !params?.from;

/** Closes the oldest such screen with all above it; without one, the screen of this key, else the top one. */
function leave(begins: Begins, from?: string) {
  const open = NavigationService.getRoutes();
  const first = open.find(begins) ?? open.find(({ key }) => key === from);
  NavigationService.goBack(first?.key);
}

/** Back to where the user was before the programme. */
export const leaveProgramme = () => leave(beginsVisit);

/** Back to where the user signed up as a volunteer, else to where `from` was opened. */
export const leaveSignUp = (from?: string) => leave(beginsSignUp, from);
