import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';

/** Who runs an institute. Joint ventures are Chinese in both languages. */
export function sponsorOf({ info }: Institute, texts = I18n.tcn): string {
  const sponsors: Record<string, string | undefined> = {
    public: texts.institute_public,
    private: texts.institute_private,
    chinese_foreign_cooperative: '中外合作办学',
    mainland_hk_mo_tw_cooperative: '内地与港澳台地区合作办学',
  };
  return sponsors[info.public_or_private] ?? '';
}
