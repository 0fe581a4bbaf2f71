import { settings } from '#/core/settings';
import type { ShareContent } from '#/core/UMShare';
import type { Side } from './Side';

const site = `${settings.siteHost}volunteerservice-cn/`;

/** The programme as one side sends it on to others. */
export const programmeShare = (side: Side): ShareContent => ({
  title: '高考报考公益计划',
  link: `${site}${side}/home`,
  thumbImageUrl: 'QvLogo',
});

const appeals: Record<Side, string> = {
  recipient: '数万学长学姐一对一报考经验分享，知名报考专家坐镇辅导，只为圆你大学梦',
  volunteer: '助力高考 改变人生 这个夏天和我一起，为全国高三学子提供高考报考指导',
};

/** The same for its campaign. */
export const campaignShare = (side: Side): ShareContent => ({
  ...programmeShare(side),
  title: 'Brightreach·高考报考公益计划',
  text: appeals[side],
});

/** A volunteer's public page. */
export const profileShare = (id: string) =>
  ({
    title: '让我们一起助力高三学子“Brightreach”！',
    text: appeals.volunteer,
    link: `${site}volunteer-profile?id=${id}`,
  }) satisfies ShareContent;
