/*
 * Wraps three general lists for use as parts of an institute's page and narrows each to that
 * institute. Programmes are narrowed by slug, while cases and offers go through a shared helper
 * that waits for the names. Each records its view by a hook as it is rendered, without waiting for
 * the data.
 */
import type { ReactNode } from 'react';
import { useFirstView } from '#/core/usePageView';
import { useInstitutePage } from '#/institute/page';
import { CaseList } from '#/opportunity/cases/CaseList';
import { OfferList } from '#/opportunity/offers/OfferList';
import { ProgramList } from '#/opportunity/programs/ProgramList';
import { Loaded } from '#/widgets/frame/Loaded';
import { EndeavorEmptyView } from '#/widgets/lists/emptyViews';

/**
 * Kept outside the component, so each render passes the same array and not a new one that compares
 * as changed.
 */
export const graduateDegrees = ['master', 'phd'];

export function Programs() {
  const { slug } = useInstitutePage();
  useFirstView('program_list');
  return <ProgramList instituteSlug={slug} degreeKeys={graduateDegrees} />;
}

export function Cases() {
  useFirstView('case_list');
  return <OfName>{name => <CaseList q={name} />}</OfName>;
}

export function Offers() {
  useFirstView('offer_list');
  return <OfName>{name => <OfferList q={name} />}</OfName>;
}

/** Cases and offers are found by the institute's Chinese name, in both languages. */
function OfName({ children }: { children: (name: string) => ReactNode }) {
  return (
    <Loaded from={useInstitutePage().names}>{({ cnName }) => (cnName ? children(cnName) : EndeavorEmptyView())}</Loaded>
  );
}
