import { settings } from '#/core/settings';
import type { ShareContent } from '#/core/UMShare';

/** A volunteer's public page, as one sends it on to others. */
export const profileShare = (id: string) =>
  ({
    title: '让我们一起助力高三学子“Brightreach”！',
    text: '助力高考 改变人生 这个夏天和我一起，为全国高三学子提供高考报考指导',
    link: `${settings.siteHost}volunteerservice-cn/volunteer-profile?id=${id}`,
  }) satisfies ShareContent;
