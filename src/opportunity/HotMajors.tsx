/*
 * Offers four majors as chips.
 */
import { I18n } from '#/i18n/I18n';
import { HotWordChips } from '#/widgets/search/HotWordChips';

/**
 * Each key also names its text in I18n, so a new major needs an entry there.
 */
const majors = ['computer_science', 'mathematics', 'finance', 'statistics'] as const;

/** Fields of study that many look for. */
export const HotMajors = ({ onPress }: { onPress: (fosKey: string) => void }) => (
  <HotWordChips title={I18n.t.hot_majors} tags={majors.map(key => ({ key, title: I18n.t[key] }))} onPress={onPress} />
);
