import type { ComponentProps } from 'react';
import { SectionPage } from '#/institute/SectionPage';

/** A part of the entrance channel that is made of sections. The last one ends above the floating button. */
export const EntrancePage = <T,>(props: ComponentProps<typeof SectionPage<T>>) => (
  <SectionPage {...props} style={{ paddingBottom: 140 }} />
);
