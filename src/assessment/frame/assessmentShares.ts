import { settings } from '#/core/settings';
import type { ShareContent } from '#/core/UMShare';

interface Share {
  title: string;
  /** For who has finished it; without, only the invitation is shared. */
  finishedTitle?: string;
  text: string;
  /** Instead of the page that knows who sent the link. */
  page?: string;
}

const shares: Record<string, Share> = {
  fos: {
    title: '这个测评有点准啊，赶紧看看我最适合什么，高考就按这个表报专业～',
    text: '做专业测评，帮助您选择最适合的高考报考专业',
  },
  gaokao: {
    title: '这个测评有点准啊，高考志愿按这个来就行了',
    text: '根据高考分数帮您分析推荐学校及专业，生成志愿表',
  },
  liuxue_phd: {
    title: '我正在做博士留学申请选校测评，想知道你最适合申请的学校吗？一起来测测吧！',
    finishedTitle: '我终于知道出国读PhD最适合申请哪所学校了，你要不要来测测？',
    text: '综合分析成绩、学校、科研等各类背景，为你推荐最适合申请的博士选校列表与申请规划',
  },
  liuxue_master: {
    title: '我正在做硕士留学申请选校测评，想知道你最适合申请的学校吗？一起来测测吧！',
    finishedTitle: '我终于知道出国读Master最适合申请哪所学校了，你要不要来测测',
    text: '综合分析成绩、学校、项目经历等各类背景，为你推荐最适合申请的硕士选校列表与申请规划',
  },
  liuxue_ug: {
    title: '我正在做本科留学申请选校测评，想知道你最适合申请的学校吗？一起来测测吧！',
    finishedTitle: '我终于知道出国读本科最适合申请哪所学校了，你要不要来测测？',
    text: '综合分析成绩、学校、课外活动等各类背景，为你推荐最适合申请的本科选校列表与申请规划',
  },
  career: {
    title: '我正在做职业测评，想知道你最适合的职业方向吗？一起来测测吧！',
    finishedTitle: '我终于知道自己最适合什么职业了，你要不要来测测？',
    text: '做职业测评，帮助你选择最适合的职业方向及成长路径',
    page: 'ceping/career',
  },
  career_gaokao: {
    title: '我正在做高考职业测评，想知道你最适合的职业方向吗？一起来测测吧！',
    text: '做高考职业测评，帮助你选择最适合的职业方向及成长路径',
    page: 'ceping/gaokao-career',
  },
};

/** What is shared of an assessment while it is being taken, or once it is finished. */
export function assessmentShare(uuid: string, kind: string, finished = false): ShareContent | undefined {
  const share = Object.hasOwn(shares, kind) ? shares[kind] : undefined;
  const title = finished ? share?.finishedTitle : share?.title;
  if (!share || !title) return undefined;
  const { text, page = `ceping/?from_user=${uuid}&kind=${kind}` } = share;
  return { title, text, link: settings.siteHost + page };
}
