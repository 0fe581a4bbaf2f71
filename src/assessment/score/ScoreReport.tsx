/*
 * Shows the score report for a given address, with a button for the notes on its figures. It also
 * counts the user's reviews where the address is one of recommendations: once on opening, and
 * again with each recommendation link that is followed. A first navigation inside the report
 * changes which event is logged on leaving.
 */
import { useState } from 'react';
import { Alert, Image } from 'react-native';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { Report, type ReportAddress } from '../frame/Report';
import { countReviews } from '../frame/ReviewTask';

const notes = [
  '1、学校历史录取成绩数据和录取概率仅供参考',
  '2、建议考试结合自身情况和考试院及学校招生简章综合考虑后再进行志愿填报',
  `3、使用中如发现错误或遗漏请与我们联系${settings.reportEmail}`,
  '4、录取概率：根据往年数据预测了今年该院校该专业的录取分数排名，若你的分数和排名与预测一致则录取概率为70%。录取概率越高，代表你的分数排名比预测录取排名更靠前。录取概率越低，代表你的分数排名比预测录取排名更靠后。',
].join('\n');

/**
 * A plain substring test: both /ceping/analysis/recommend and /ceping/recommend/2 pass.
 */
const recommends = (url: string) => url.includes('recommend');

/** The assessment by gaokao score, which the site itself holds, and its report. */
export function ScoreReport({ urlConfig, title }: ReportAddress & { title?: string }) {
  const { uuid } = useAppState();
  // Turns true with the first navigation state change and isn't set back. Until then going back
  // has the event gkregister_leave; afterwards there are no leave events.
  const [isOpen, setOpen] = useState(false);
  // Its recommendations are what a review task can lock.
  const user = { user_id: uuid };
  // Null stands for no user to count for, as with the introduction page, whose address has no
  // "recommend" in it.
  const reviews = useLoad(countReviews, recommends(urlConfig.url) ? user : null);
  return (
    <Report
      urlConfig={urlConfig}
      title={title}
      share="fos"
      info={
        <RightItem
          titleContent={{ iconName: 'info-circle', label: '说明' }}
          titleELement={<Image source={picture('nav_bar_info')} />}
          handler={() => Alert.alert('说明', notes)}
        />
      }
      pages={['FieldOfStudy', 'GaokaoCepingReportInstitute']}
      onLink={url => {
        // The user may have written a review since the last count, so it is taken anew here.
        if (recommends(url)) reviews.reload(user);
        return false;
      }}
      onNavigationStateChange={() => setOpen(true)}
      leaveEvents={isOpen ? {} : { back: 'gkregister_leave' }}
    />
  );
}
