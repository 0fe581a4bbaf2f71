import type { ComponentProps, ReactNode } from 'react';
import { Analytics } from '#/core/Analytics';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { WebViewPage } from '#/widgets/web/WebViewPage';
import { leaveAssessment } from './flow';
import { ShareAssessment } from './ShareAssessment';

/** Where a report is: with "pre_build" a path on the site, else an address. */
export interface ReportAddress {
  urlConfig: { type: string; url: string };
}

interface Props
  extends ReportAddress,
    Pick<
      ComponentProps<typeof WebViewPage>,
      'pages' | 'onLink' | 'onNavigationStateChange' | 'userAgent' | 'showsHorizontalScrollIndicator'
    > {
  title?: string;
  /** The kind under which it is shared, and whether in the words of who has finished. */
  share: string;
  isFinished?: boolean;
  /** A button in place of "关闭". */
  info?: ReactNode;
  /** What counts who leaves by "关闭", and who by going back. */
  leaveEvents: { close?: string; back?: string };
  pageView?: string;
}

/** A finished report: a page of the site, from which one leaves the whole assessment. */
export function Report({ urlConfig, title, share, isFinished, info, leaveEvents, pageView, ...page }: Props) {
  usePageView(pageView);
  const leave = (by: keyof typeof leaveEvents) => () => {
    Analytics.sendGAIEvent('button', 'click', leaveEvents[by]);
    leaveAssessment();
  };
  return (
    <WebViewPage
      {...page}
      uri={urlConfig.url}
      session={urlConfig.type === 'pre_build'}
      onLeave={leave('back')}
      navigation={{
        title,
        right: (
          <>
            {info ?? <RightItem titleContent={{ title: I18n.t.close }} handler={leave('close')} />}
            <ShareAssessment kind={share} isFinished={isFinished} />
          </>
        ),
      }}
    />
  );
}
