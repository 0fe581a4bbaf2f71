/*
 * Assembles the tabs of a Chinese institute's page and passes each the part of the institute it
 * needs. The tabs are built by a function that receives `select`, which lets the links on the
 * database tab switch to the questions and the opportunities. Those calls name tabs by `key`, so a
 * renamed key must be changed in both places.
 */
import { TagPage } from '#/community/tags/TagPage';
import type { Tag } from '#/data/community/Tag';
import type { Institute } from '#/data/content/institute/Institute';
import { SchoolReviews } from '#/highschool/reviews/SchoolReviews';
import { TabbedPage, type TabbedPageProps } from '#/widgets/frame/TabbedPage';
import { ChineseDatabase } from './ChineseDatabase';
import { OpportunityList } from './OpportunityList';

/**
 * Whatever belongs to `TabbedPageProps` is gathered in `page` and passed on as it is. It is spread
 * first, so `dimensions` and `tabs` set here win over values of the same name.
 */
interface Props extends TabbedPageProps {
  institute: Institute;
  /** What led here. */
  referer?: string;
  /** The institute's tag, for those who want to follow it. */
  tag?: Tag;
  /** The user comes from those who help examinees. */
  isFromC2C?: boolean;
  /** What is chosen at first in the list of opportunities. */
  opportunityKindKey?: string;
  /**
   * Goes to the list of opportunities as `sorting`, next to the kind chosen at first.
   */
  defaultSortingIndex?: number;
}

/** The older page of a Chinese institute. */
export function ChineseInstitute({
  institute,
  referer,
  tag,
  isFromC2C,
  opportunityKindKey,
  defaultSortingIndex,
  ...page
}: Props) {
  const { slug, china, gpsLat: lat, gpsLon: lon } = institute;
  // Names the views of the first two tabs. For the slug `cn.x` and the referer `search` the first
  // is `institute_in_cn.x_from_search`; the reviews add `_dianping` and leave the referer out.
  const view = `institute_in_${slug}`;
  return (
    <TabbedPage
      {...page}
      dimensions={{ institute_level: china.level }}
      tabs={select => [
        {
          key: 'database',
          title: 'institute_database',
          icon: 'icon_institute_db',
          view: referer ? `${view}_from_${referer}` : view,
          page: (
            <ChineseDatabase
              institute={institute}
              tag={tag}
              isFromC2C={isFromC2C}
              onMoreQuestions={() => select('qa')}
              onMoreOpportunities={() => select('opportunity')}
            />
          ),
        },
        {
          key: 'dianping',
          title: 'diangping',
          icon: 'icon_database',
          view: `${view}_dianping`,
          page: <SchoolReviews slug={slug} scene="dianping:institute" isReported />,
        },
        {
          key: 'opportunity',
          title: 'institute_opportunity',
          icon: 'icon_opportunity',
          page: (
            <OpportunityList
              instituteSlug={slug}
              position={{ lat, lon }}
              kind={opportunityKindKey}
              sorting={defaultSortingIndex}
            />
          ),
        },
        {
          key: 'qa',
          title: 'institute_qa',
          icon: 'home_qa',
          page: <TagPage tagKey={institute.cnName} tagName={institute.name} tagCnName={institute.cnName} />,
        },
      ]}
    />
  );
}
