import { settings } from '#/core/settings';

/** What friends read of the freshmen campaign, and where they get to. */
export const invitationTo = (site = settings.siteHost) => ({
  title: '大学入学最全指南，更有新生礼包免费领！',
  text: '了解大学专业，结识学长学姐，超多免费福利等你来',
  link: `${site}gaokao-activity/share`,
});
