/*
 * Ties the route names of the volunteer programme to the components that draw them. The imports
 * bring in the screens, and one record pairs a name with a function that returns the component
 * and, for a few, with a flag. Other code reaches a screen by its name: AnswerIntroduce, for one,
 * navigates to c2c_gk_answer_field and so gets AnswerField. The names are therefore a contract
 * with the navigate calls, while the names of the components are free to differ from them. No
 * state is kept here, and what a screen receives as params is decided by its caller.
 */
import type { Routes } from '#/core/routes';
import { ApplyDescribe, ApplyField, ApplyInfo, ApplySuccess } from './applying/application';
import { C2cGKStudentBackInfo } from './applying/BasicInformation';
import { ExamineeActivityPage } from './campaign/ExamineeActivityPage';
import { StudentActivityPage, VolunteerActivityPage } from './campaign/homes';
import { VolunteerPointsRankPage, VolunteerPointsRulePage } from './campaign/points';
import { VolunteerApplicationActivityPage } from './campaign/VolunteerApplicationActivityPage';
import { C2cGKStudent, C2cGKStudentCollectionOrViewed } from './centre/StudentCentre';
import { C2cGKVolunteer } from './centre/VolunteerCentre';
import { C2cGKStudentCommunications, C2cGKVolunteerCommunications } from './dialogues/Chat';
import { C2cGKStudentQADetail, C2cGKVolunteerQADetail } from './dialogues/details';
import { C2cGKStudentCommitComment, C2cGKStudentShowComment, C2cGKVolunteerShowComment } from './dialogues/evaluation';
import {
  C2cGKStudentApplication,
  C2cGKStudentComment,
  C2cGKStudentQA,
  C2cGKVolunteerApplication,
  C2cGKVolunteerComment,
  C2cGKVolunteerQA,
} from './dialogues/lists';
import { C2cGaokaoRoot } from './entry';
import { ExperienceDetail } from './library/ExperienceDetail';
import { C2CGaokaoLibrary } from './library/Library';
import { VolunteerDetail } from './library/VolunteerDetail';
import { AchievementCard } from './serving/AchievementCard';
import { AnswerContact, AnswerField, AnswerIntroduce, AnswerSet } from './serving/answering';
import { AnswerSuccess, C2cGKSignUpSuccess, C2cGKThankJoin, GkVolunteerStoryEnd } from './serving/results';
import { C2cGKVolunteerBasicInfo, C2cGKVolunteerContactInfo } from './serving/signUp';
import { ExperienceList, GkVolunteerStoryProgress, GkVolunteerStoryStart } from './serving/story';

/**
 * The screens are wrapped in functions, so an imported component is read when its route is asked
 * for and not while this record is being built. That matters if a screen's own imports lead back
 * here, as the binding might not be filled yet. With satisfies, the record is checked against
 * Routes and still keeps its exact keys for type checks. noSwipe stands on the root and on three
 * closing screens; c2c_gk_answer_success, for example, follows a save that is already done. A
 * renamed key has to be renamed in the navigate calls too, such as those in answering.tsx.
 */
export const volunteerRoutes = {
  c2c_gaokao: { screen: () => C2cGaokaoRoot, noSwipe: true },
  c2c_gaokao_student: { screen: () => C2cGKStudent },
  c2c_gk_student_collection_view: { screen: () => C2cGKStudentCollectionOrViewed },
  c2c_gk_library: { screen: () => C2CGaokaoLibrary },
  c2c_gk_experience_detail: { screen: () => ExperienceDetail },
  c2c_gk_volunteer_detail: { screen: () => VolunteerDetail },
  c2c_gk_student_back: { screen: () => C2cGKStudentBackInfo },
  c2c_gk_apply_info: { screen: () => ApplyInfo },
  c2c_gk_apply_field: { screen: () => ApplyField },
  c2c_gk_apply_describe: { screen: () => ApplyDescribe },
  c2c_gk_apply_success: { screen: () => ApplySuccess, noSwipe: true },
  c2c_gk_student_application: { screen: () => C2cGKStudentApplication },
  c2c_gk_student_qa: { screen: () => C2cGKStudentQA },
  c2c_gk_student_qa_detail: { screen: () => C2cGKStudentQADetail },
  c2c_gk_student_communications: { screen: () => C2cGKStudentCommunications },
  c2c_gk_student_comment: { screen: () => C2cGKStudentComment },
  c2c_gk_student_commit_comment: { screen: () => C2cGKStudentCommitComment },
  c2c_gk_student_show_comment: { screen: () => C2cGKStudentShowComment },
  c2c_gaokao_volunteer: { screen: () => C2cGKVolunteer },
  c2c_gk_volunteer_application: { screen: () => C2cGKVolunteerApplication },
  c2c_gk_volunteer_qa: { screen: () => C2cGKVolunteerQA },
  c2c_gk_volunteer_qa_detail: { screen: () => C2cGKVolunteerQADetail },
  c2c_gk_volunteer_communications: { screen: () => C2cGKVolunteerCommunications },
  c2c_gk_volunteer_comment: { screen: () => C2cGKVolunteerComment },
  c2c_gk_volunteer_show_comment: { screen: () => C2cGKVolunteerShowComment },
  c2c_gk_volunteer_thank_join: { screen: () => C2cGKThankJoin },
  c2c_gk_volunteer_basic_info: { screen: () => C2cGKVolunteerBasicInfo },
  c2c_gk_volunteer_contact_info: { screen: () => C2cGKVolunteerContactInfo },
  c2c_gk_volunteer_signup_success: { screen: () => C2cGKSignUpSuccess },
  c2c_gk_volunteer_story_start: { screen: () => GkVolunteerStoryStart },
  c2c_gk_volunteer_story_progress: { screen: () => GkVolunteerStoryProgress },
  c2c_gk_volunteer_story_end: { screen: () => GkVolunteerStoryEnd, noSwipe: true },
  c2c_gk_volunteer_experience: { screen: () => ExperienceList },
  c2c_gk_answer_introduce: { screen: () => AnswerIntroduce },
  c2c_gk_answer_field: { screen: () => AnswerField },
  c2c_gk_answer_contact: { screen: () => AnswerContact },
  c2c_gk_answer_success: { screen: () => AnswerSuccess, noSwipe: true },
  c2c_gk_answer_set: { screen: () => AnswerSet },
  c2c_achievement_card: { screen: () => AchievementCard },
  c2c_gk_examinee_activity_page: { screen: () => ExamineeActivityPage },
  c2c_gk_volunteer_application_activity_page: { screen: () => VolunteerApplicationActivityPage },
  c2c_gk_student_activity_page: { screen: () => StudentActivityPage },
  c2c_gk_volunteer_activity_page: { screen: () => VolunteerActivityPage },
  c2c_gk_volunteer_accumulate_points_rank: { screen: () => VolunteerPointsRankPage },
  c2c_gk_volunteer_accumulate_points_rule: { screen: () => VolunteerPointsRulePage },
} satisfies Routes;
