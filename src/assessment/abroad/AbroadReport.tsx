/*
 * Shows the finished report on schools abroad in the shared `Report` frame and decides about the
 * links pressed in it. `openLink` returns true for a link it has dealt with and false for one it
 * leaves to the frame. `shareKind` selects the shared content as well as the event sent on
 * closing.
 */
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { matchLink, type SitePage } from '#/core/siteLinks';
import { UMShare } from '#/core/UMShare';
import { useAppState } from '#/core/useAppState';
import { assessmentShare } from '../frame/assessmentShares';
import { Report, type ReportAddress } from '../frame/Report';
import { type AbroadKind, kindKey } from './run';

/**
 * Used twice, by the frame and by `matchLink` below, so an entry added here affects both.
 */
const pages: SitePage[] = [
  'QA',
  'Opportunity',
  'FieldOfStudy',
  'Institute',
  'Feedback',
  'Tutorial',
  'CaseList',
  'InstituteList',
  'CaseStudy',
  'QvPlus',
];

const leaveEvents = {
  liuxue_ug: 'usbachelor_leave',
  liuxue_master: 'usmaster_leave',
  liuxue_phd: 'usphd_leave',
};

interface Props extends ReportAddress {
  /**
   * Serves to derive `shareKind` when that isn't given; if both are, `shareKind` wins.
   */
  kind?: AbroadKind;
  /** The kind by the service's name, from the list of reports. */
  shareKind?: keyof typeof leaveEvents;
}

/** The schools abroad that suit the user. */
export function AbroadReport({ urlConfig, kind = 'master', shareKind = kindKey[kind] }: Props) {
  const { uuid } = useAppState();
  function openLink(url: string) {
    const [, host = '', last] = /^https?:\/\/([^/?#:]+)[^?#]*\/([^/?#]*)/i.exec(url) ?? [];
    const isWithin = (site: string) => `.${host.toLowerCase()}`.endsWith(`.${site}`);
    if (isWithin(settings.articleHost) || isWithin(settings.shopHost)) {
      NavigationService.navigate({ routeName: 'webview', params: { uri: url } });
    } else if (last === 'ceping-share') {
      const content = assessmentShare(uuid, shareKind, true);
      if (content) UMShare.shareboard(content);
    } else if (last === 'ceping-feedback') {
      NavigationService.navigate({ routeName: 'feedback', params: { defaultTypeIndex: 1 } });
    } else {
      const match = matchLink(url, pages);
      // Handled here just to add a ranking to the list of all American schools when no field of
      // study is given. Other matches are left to the frame.
      if (match?.routeName === 'institute_list' && match.params?.countryKey === 'us_all' && !match.params.fosKey) {
        NavigationService.navigate({ ...match, params: { ...match.params, rankingKey: 'usnews' } });
      } else return false;
    }
    return true;
  }
  return (
    <Report
      urlConfig={urlConfig}
      title="留学测评"
      share={shareKind}
      isFinished
      pages={pages}
      onLink={openLink}
      userAgent="quorvane"
      showsHorizontalScrollIndicator={false}
      leaveEvents={{ close: leaveEvents[shareKind] }}
    />
  );
}
