import { isHighSchoolScene, type Scene } from '#/core/UserState';

/** Examinees ask, volunteers answer. */
export type Side = 'recipient' | 'volunteer';

/** Which one suits the user's plans. */
export const sideOf = (scene: Scene | undefined): Side => (isHighSchoolScene(scene) ? 'recipient' : 'volunteer');

/** The pages that present the campaign. */
export const campaignPages = {
  recipient: 'c2c_gk_examinee_activity_page',
  volunteer: 'c2c_gk_volunteer_application_activity_page',
} as const;
