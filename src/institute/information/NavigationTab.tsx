/*
 * Offers a student of the institute a set of tool tiles, the phone numbers of the campus and a
 * guide for newcomers. The tiles lead to other tabs, to community pages or to a consultation,
 * depending on the location and on whether the user plans to go abroad. SectionPage loads the
 * institute for the phones, while the guide loads its own tag and appears when that is there.
 * Moves to another tab go through changeTab of the page.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { getInstituteQATag } from '#/data/community/tags';
import { type Institute, isChineseInstitute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { useConsult } from '#/institute/Consultation';
import { InstituteRoute } from '#/institute/InstituteRoute';
import type { InstituteLocation } from '#/institute/kinds';
import { useInstitutePage } from '#/institute/page';
import { SectionPage } from '#/institute/SectionPage';
import { type Tool, ToolTiles } from '#/institute/ToolTiles';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Facts, rows } from '#/widgets/lists/Facts';
import { Section, Separator } from '#/widgets/lists/Section';
import { imageSource } from '#/widgets/pictures/imageSource';
import { getPhones } from './queries';

/**
 * Only labels and icons; the tab adds the action, as it depends on the user. The label is also
 * what the prompt is given, so changing a label changes that argument too.
 */
const services: Record<InstituteLocation, Tool[]> = {
  chinese: [
    ['留学直通车', 'institute_navigation_car'],
    ['暑期科研', 'institute_navigation_whiteboard'],
    ['海外暑校', 'institute_navigation_house'],
  ],
  foreign: [
    ['专业选择', 'institute_navigation_learn'],
    ['暑期科研', 'institute_navigation_key'],
    ['暑期学校', 'institute_navigation_house'],
    ['转学', 'institute_navigation_change'],
    ['学长学姐一对一', 'institute_navigation_people'],
    ['奖学金咨询', 'institute_navigation_dollar'],
  ],
};

/** What a student of the institute needs on campus. */
export const NavigationTab = observer(() => {
  const { slug, kind, changeTab } = useInstitutePage();
  const { accountInfo } = useAppState();
  const prompt = useConsult();
  const isChinese = kind.location === 'chinese';
  // True for an aim that ends in "_abroad". Without an account or an aim the chain gives
  // undefined, which counts as no such plan.
  const plansToLeave = accountInfo?.account.orientation_aim?.endsWith('_abroad');
  // The first three tiles have an action of their own. A service tile gets one only for a Chinese
  // institute and a user who plans to leave; otherwise its third item is undefined and ToolTiles
  // has just the consult handler to go by.
  const tools: Tool[] = [
    ['校内讨论', 'institute_navigation_msg', () => changeTab('community')],
    ['新生指南', 'institute_navigation_airplane', () => InstituteRoute.institute(slug, 'community', 'special')],
    [
      '学习成长资源',
      isChinese ? 'institute_navigation_learn' : 'institute_navigation_hat',
      () => changeTab('growth_resourcese'),
    ],
    // At a Chinese institute those who plan to go abroad get the prompt, which counts as no event there.
    ...services[kind.location].map(
      ([label, icon]): Tool => [label, icon, isChinese && plansToLeave ? () => prompt(label) : undefined],
    ),
  ];
  // For a Chinese institute consult is the reservation form, so the prompt reaches its tiles only
  // through the actions set above. Elsewhere the prompt itself is the consult handler.
  return (
    <SectionPage view="guideline" request={getPhones}>
      {institute => (
        <>
          <Section title={I18n.t.institute_v2_Key_information_cn}>
            <ToolTiles
              tools={tools}
              kind={kind}
              consult={isChinese ? InstituteRoute.foreign_service_reservation_form : prompt}
            />
            <Phones institute={institute} />
          </Section>
          <FreshmanGuide />
        </>
      )}
    </SectionPage>
  );
});

function Phones({ institute }: { institute: Institute }) {
  const phones = rows(institute, [
    ['校医院', 'campus.security.hospital_phone'],
    ['保卫处', 'campus.security.service_phone'],
  ]);
  // The comparison matters: a bare length of 0 would be rendered as a number outside a Text, which
  // React Native doesn't allow. The separator belongs to the phones and goes when they do.
  return (
    phones.length > 0 && (
      <>
        <Separator />
        <Facts rows={phones} labelWidth={110} />
      </>
    )
  );
}

/** Threads of the community that the service has chosen for those who are new at the institute. */
const FreshmanGuide = observer(() => {
  const { slug, changeTab } = useInstitutePage();
  // Undefined until the tag has loaded. The guide then falls back to an empty list, so the section
  // is simply absent, with no skeleton or message, both while loading and when there are no
  // entries.
  const tag = useLoad(getInstituteQATag, { tag: slug }).value;
  const guide = tag?.newFreshmanGuideIds(isChineseInstitute(slug)).data ?? [];
  return (
    guide.length > 0 && (
      <Section
        title={I18n.t.institute_v2_Freshman_Guide}
        more={{ text: '更多问题，来院校讨论求助', onPress: () => changeTab('community') }}
      >
        <View style={styles.guide}>
          {guide.map(({ key, img, tip, lid }) => (
            <QvTouchableOpacity
              key={key}
              style={styles.entry}
              onPress={() => InstituteRoute.question(lid)}
              accessibilityRole="link"
            >
              <Image source={imageSource(img)} style={styles.icon} />
              <Text style={styles.tip}>{tip}</Text>
            </QvTouchableOpacity>
          ))}
        </View>
      </Section>
    )
  );
});

/**
 * Two entries of 48 percent fill 96 percent of a row and space-between puts the other 4 between
 * them; a third no longer fits and wraps. An odd last entry stays on the left.
 */
const styles = StyleSheet.create({
  guide: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginBottom: 16, rowGap: 16 },
  entry: { flexDirection: 'row', alignItems: 'center', width: '48%', gap: 8 },
  icon: { width: 24, height: 24 },
  tip: { ...texts.text, flex: 1 },
});
