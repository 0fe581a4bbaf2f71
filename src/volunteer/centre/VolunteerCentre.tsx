/*
 * Fills the shared Centre for the volunteer and lays the achievement card over it on request. Two
 * conditions read from the profile steer the page: whether the experience is completed, and
 * whether at least one way of contact is set. Each of them decides both where tools lead and
 * whether a prompt appears among the cards, so the tools and the prompts agree. As they are worked
 * out inside `content`, a refreshed profile changes them all at once.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { isChineseInstitute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { ThemeRedButton } from '#/widgets/buttons/buttons';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { Section } from '#/widgets/lists/Section';
import { AchievementCard } from '../serving/AchievementCard';
import { Centre, CommunityCard, HighSchoolCard, LinkCard } from './Centre';

/**
 * Kept as a constant because the experience tool and the first prompt both lead here, and have to
 * lead to the same place.
 */
const story: Destination = { routeName: 'c2c_gk_volunteer_story_start', params: { onlyStory: true } };
/**
 * Stands in for the real destination of every tool wrapped in `asked`, and is where the second
 * prompt leads.
 */
const introduction: Destination = { routeName: 'c2c_gk_answer_introduce', params: { setAnswer: true } };

/** The volunteer's home in the programme. */
export function C2cGKVolunteer(_: { setBack?: boolean }) {
  const { t } = I18n;
  // Called without its object below, so it must not rely on `this`.
  const { navigate } = NavigationService;
  // Held out here rather than in `content`, since that is no component and can't have state. It
  // also lets the Backdrop be a sibling of Centre instead of scrolling along with the cards.
  const [isCardShown, showCard] = useState(false);
  return (
    <>
      <Centre
        page="gknavigator_gkc2c_center"
        title="领航员管理中心"
        side="volunteer"
        basics={{ routeName: 'c2c_gk_volunteer_basic_info', params: { from: 'center' } }}
        content={own => {
          // Until this is true the first tool opens the story's start instead of the experience,
          // and the prompt for it is shown.
          const { is_completed: hasStory } = own.experience;
          // An empty list of contacts means that the questions and answers aren't set up yet. With
          // no contact, pressing the tool for applications goes to 'c2c_gk_answer_introduce'; with
          // one or more it goes to 'c2c_gk_volunteer_application'. The tool for the settings is
          // wrapped too, so a first visit starts with the introduction.
          const canBeAsked = own.setting.contact.length > 0;
          /** Whoever can't be asked yet sets that first. */
          const asked = (to: Destination) => (canBeAsked ? to : introduction);
          // Facts may be empty strings: Person drops them before joining, so a volunteer without a
          // major gets just institute and province. The counters have no `to`, unlike the
          // examinee's, and so can't be pressed.
          return {
            facts: [own.institute, own.major, own.province_name],
            counters: [
              { title: t.c2c_gk_be_collected, value: own.collection_num },
              { title: t.c2c_gk_be_recorded, value: own.see_num },
            ],
            tools: [
              {
                name: t.c2c_gk_my_experience,
                icon: 'c2c_home_icon',
                to: hasStory ? { routeName: 'c2c_gk_volunteer_experience' } : story,
              },
              {
                name: t.c2c_gk_QA_application,
                icon: 'toolbox_cases',
                hasNews: own.has_applying_unread,
                to: asked({ routeName: 'c2c_gk_volunteer_application' }),
              },
              {
                name: t.c2c_gk_my_QA,
                icon: 'toolbox_job_fair',
                hasNews: own.has_unread,
                to: asked({ routeName: 'c2c_gk_volunteer_qa' }),
              },
              {
                name: t.c2c_gk_my_comment,
                icon: 'toolbox_tag_gaokao',
                to: asked({ routeName: 'c2c_gk_volunteer_comment' }),
              },
              { name: t.c2c_gk_QA_setting, icon: 'c2c_home_set', to: asked({ routeName: 'c2c_gk_answer_set' }) },
            ],
            cards: (
              <>
                {!hasStory && (
                  <Prompt
                    title={t.c2c_gk_experience_statistics}
                    text={t.c2c_gk_add_experience}
                    button={t.c2c_gk_add}
                    onPress={() => navigate(story)}
                  />
                )}
                {!canBeAsked && (
                  <Prompt
                    title={t.c2c_gk_QA_statistics}
                    text={t.c2c_gk_set_QA}
                    button={t.c2c_gk_setting}
                    onPress={() => navigate(introduction)}
                  />
                )}
                <Section title={t.c2c_gk_share}>
                  <View style={styles.share}>
                    <Image source={picture('c2c_gk_share')} style={styles.picture} />
                    <Text style={texts.sectionTitle}>{t.c2c_gk_share_title}</Text>
                    <Text style={styles.note}>{t.c2c_gk_share_desc}</Text>
                    <ThemeRedButton title={t.c2c_gk_generate} onPress={() => showCard(true)} />
                  </View>
                </Section>
                <Section title={t.c2c_gk_help_more}>
                  <CommunityCard text={t.c2c_gk_volunteer_QA_community_desc} />
                  {isChineseInstitute(own.institute_slug) && (
                    <LinkCard
                      title={t.c2c_gk_comment_my_college}
                      text={t.c2c_gk_comment_my_college_desc}
                      image="c2c_gk_my_institute"
                      color="#eaf5ff"
                      onPress={() => {
                        // Reported before leaving the page. The event has the same name as that of
                        // the high school card below; only the label tells the two apart. The card
                        // itself appears only if isChineseInstitute accepts the slug, which is
                        // also the slug passed on to the page.
                        Analytics.sendGAIEvent('operation', 'redirect_center', 'dianping_institute_in');
                        navigate({
                          routeName: 'institute',
                          params: { slug: own.institute_slug, defaultTab: 'comment' },
                        });
                      }}
                    />
                  )}
                  <HighSchoolCard own={own} />
                </Section>
              </>
            ),
          };
        }}
      />
      <Backdrop visible={isCardShown} onClose={() => showCard(false)}>
        <AchievementCard />
      </Backdrop>
    </>
  );
}

/**
 * The handler belongs to the button alone; pressing the text does nothing.
 */
interface PromptProps {
  title: string;
  text: string;
  button: string;
  onPress: () => void;
}

/** Something that the volunteer has still to fill in. */
const Prompt = ({ title, text, button, onPress }: PromptProps) => (
  <Section title={title}>
    <View style={styles.prompt}>
      <Text style={styles.todo}>{text}</Text>
      <ThemeRedButton title={button} onPress={onPress} />
    </View>
  </Section>
);

const styles = StyleSheet.create({
  prompt: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  todo: { ...texts.sectionTitle, flex: 1 },
  share: { alignItems: 'center', gap: 8 },
  picture: { width: 120, height: 90, resizeMode: 'contain' },
  note: { ...texts.text, textAlign: 'center', color: Colors.text_lv2 },
});
