/*
 * Serves the texts and settings that the client loads around its main content: agreements, version
 * notes, search words, tools and regions. Answers that do not depend on the call stand in the
 * table as plain values, the others are functions. Most texts are chosen by the service's
 * language, and search words and tools by the scenario that the client sends as well.
 */
import { type Samples, success } from '../samples';
import type { Scene } from '../world';
import { isPupil } from './home';

/**
 * Keyed by the language of the service, so a further language needs an entry of its own here.
 */
const agreements = {
  cn: {
    user_agreement:
      '欢迎使用 Quorvane。\n\n一、账号\n请使用本人的手机号或邮箱注册，并妥善保管密码。\n\n二、内容\n你发布的问题、回答和点评归你所有，同时允许我们在平台内展示。请勿发布他人的隐私。\n\n三、服务\n院校、专业和分数线来自公开资料，报考前请以学校和考试院公布的为准。',
    disclaimer:
      '我们只收集提供服务所需要的信息。\n\n一、我们收集什么\n注册时的手机号或邮箱，你填写的阶段与目标，以及你收藏和关注的内容。\n\n二、我们怎样使用\n用来推荐院校、专业和机会，不会出售给他人。\n\n三、你的权利\n你可以随时在设置中修改资料或注销账号。',
  },
  en: {
    user_agreement:
      'Welcome to Quorvane.\n\n1. Your account\nPlease register with your own phone number or e-mail address and keep your password safe.\n\n2. What you write\nQuestions, answers and reviews stay yours; you allow us to show them on the platform. Never publish private facts about others.\n\n3. The service\nInstitutes, majors and score lines come from public sources. Before you apply, check what the school itself has published.',
    disclaimer:
      'We collect only what the service needs.\n\n1. What we collect\nThe phone number or e-mail address of your account, the stage and aim that you entered, and what you bookmark and follow.\n\n2. What we use it for\nTo recommend institutes, majors and opportunities. We never sell it.\n\n3. Your rights\nYou can change your details or cancel the account in the settings at any time.',
  },
};

/**
 * An unknown scenario gets no trending words and an empty default search, not an error.
 */
export const configuration: Samples = {
  'dynamic_config.get_app_agreement': (_, { language }) => agreements[language],
  'dynamic_config.get_patch_notes': {
    title: '发现新版本',
    subtitle: 'V3.10.0',
    content: ['首页加载更快', '修复了几处文字错误'],
    patch_version_android: '3.10.0',
    patch_version_ios: '3.10.0',
    forced_update_version: ['1.0.0'],
    download_url_android: 'https://site.test/download/',
    download_url_ios: 'https://site.test/download/',
  },
  'dynamic_config.get_trending_topic': ({ scenario }, { world, language }) =>
    world.hot_words[scenario as Scene]?.[language] ?? [],
  'dynamic_config.get_app_search_default': ({ scenario }, { world, language }) =>
    world.hot_words[scenario as Scene]?.[language][0] ?? '',
  'dynamic_config.get_app_search_associational_word': (_, { world, language }) => {
    const words = Object.values(world.hot_words).flatMap(one => one[language]);
    // Collects the beginnings of each word, from its first letter to the whole: "map" gives "m",
    // "ma" and "map".
    const beginnings = words.flatMap(word => [...word].map((_letter, end) => word.slice(0, end + 1)));
    // Beginnings that words share are kept once and list all their words. With "map" and "math",
    // "ma" leads to both and "mat" only to "math".
    return [...new Set(beginnings)].map(key => ({ key, words: words.filter(word => word.startsWith(key)) }));
  },
  'dynamic_config.get_tool_box': ({ scenario }, { language }) => {
    const tools = isPupil(scenario)
      ? [
          { name: 'scoreline', cn: '历年多少分能录取', en: 'What it took to get in' },
          { name: 'assessment_gaokao', cn: '测测自己适合什么', en: 'Find out what suits you' },
          { name: 'c2c_gaokao', cn: '学长学姐在线答疑', en: 'Ask those who have done it' },
          { name: 'ranking_list', cn: '看看各类大学排名', en: 'Compare universities' },
          { name: 'fos_list', cn: '弄清专业学什么', en: 'What majors teach' },
        ]
      : [
          { name: 'institute_global', cn: '全球大学一网打尽', en: 'All over the world' },
          { name: 'offers', cn: '看看大家的录取', en: 'Who got in where' },
        ];
    // Taking the name out leaves the texts by language, of which one is picked. A tool therefore
    // needs a text for each language.
    return tools.map(({ name, ...content }) => ({ name, content: content[language] }));
  },
  // Without advertisements the start shows the picture that the client brings along.
  'config.get_splash_screen': { version: '1', configs: [] },
  'plus.config': {
    open_booking_consultation: true,
    question_list: [
      { question: '预约以后多久有人联系我？', answer: '顾问会在24小时内打电话或发微信给你。' },
      { question: '第一次沟通收费吗？', answer: '不收费。我们先了解情况，再决定要不要继续。' },
      { question: '我的资料会给别人看吗？', answer: '不会。只有为你服务的顾问能看到。' },
    ],
    home_question_list: [
      { question: '选科以后还能改吗？', answer: '各省规定不同，一般高二上学期前可以调整一次。' },
      { question: '强基计划适合什么样的学生？', answer: '适合综合素质优秀、愿意长期学习基础学科的学生。' },
    ],
  },
  'plus.create': success,
  'plus.regions': (_, { world }) => {
    // Universities without a province key are dropped here, so they add no region.
    const provinces = world.universities.flatMap(({ province_key: key, state: name }) => (key ? { key, name } : []));
    // Keeps the first entry for each key: with the keys a, b, a the third finds its key at place
    // 0, not 2, and is left out. The order of the universities is kept.
    return { provinces: provinces.filter(({ key }, at) => provinces.findIndex(one => one.key === key) === at) };
  },

  '/api/feedback/': { status: 'ok' },
};
