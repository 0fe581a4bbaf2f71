import type { ReactNode } from 'react';
import { exactPercent } from '#/core/figures';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { RatioBar } from '#/widgets/charts/RatioBar';
import { Section } from './Section';

type TitledSection = [title: MessageKey, body: ReactNode, aside?: ReactNode];

/** Sections under their titles. One without a body is left out. */
export const TitledSections = ({ sections }: { sections: TitledSection[] }) =>
  sections.map(([title, body, aside]) =>
    body ? (
      <Section key={title} title={I18n.t[title]} aside={aside}>
        {body}
      </Section>
    ) : null,
  );

/** The body for a share of 1; none for an unknown one. Decimals show unless there are none. */
export function shareBar(ratio: number) {
  const percentage = 100 * ratio;
  const ratioText = Number.isInteger(percentage) ? `${percentage}%` : exactPercent(ratio);
  return ratio > 0 && <RatioBar left={{ ratio, ratioText, color: '#24a8ff' }} ground="#d3eeff" />;
}
