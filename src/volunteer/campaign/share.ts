import { settings } from '#/core/settings';
import type { ShareContent } from '#/core/UMShare';

const shared = (side: 'recipient' | 'volunteer', text: string): ShareContent => ({
  title: 'Brightreach·高考报考公益计划',
  text,
  link: `${settings.siteHost}volunteerservice-cn/${side}/home`,
  thumbImageUrl: 'QvLogo',
});

/** The campaign as one side sends it on to others. */
export const campaignShare = {
  recipient: shared('recipient', '数万学长学姐一对一报考经验分享，知名报考专家坐镇辅导，只为圆你大学梦'),
  volunteer: shared('volunteer', '助力高考 改变人生 这个夏天和我一起，为全国高三学子提供高考报考指导'),
};
