/*
 * Shows the client's cards in a gallery, one page for each kind or look. Most pages ask the
 * client's own data functions for samples through Answered and put handmade records before the
 * answers; a few, such as Institutes and Report, use handmade data alone. Those records are sparse
 * or overfull on purpose of layout: missing parts, very long names, many values at once. The table
 * of pages ties names to components, and Cards renders it inside the app state that the cards may
 * read.
 */
import { type ReactNode, useState } from 'react';
import { AppState } from '#/app/AppState';
import { CaseCard, GaokaoCaseCard, openCase } from '#/cards/CaseCard';
import { CommentItem } from '#/cards/CommentItem';
import { ComplaintsModal } from '#/cards/ComplaintsModal';
import { InstituteItem } from '#/cards/InstituteItem';
import { NewsItem, NewsItemWithThumbnails } from '#/cards/NewsItem';
import { OfferItem } from '#/cards/OfferItem';
import { OpportunityItem, OpportunityItem_v2, OpportunityItemnew, openOpportunity } from '#/cards/OpportunityItem';
import { openProgram, ProgramItem, ProgramItemV2 } from '#/cards/ProgramItem';
import { QuestionCard } from '#/cards/QuestionCard';
import { SwiperBanner } from '#/cards/SwiperBanner';
import { TagRowWithFollow } from '#/cards/TagRowWithFollow';
import { ThreadItem } from '#/cards/ThreadItem';
import { SmqItem, TopicItem } from '#/cards/TopicItem';
import { QARecommendedTags } from '#/community/home/QARecommendedTags';
import { Colors } from '#/core/colors';
import { AppStateProvider } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { News } from '#/data/community/News';
import { Tag } from '#/data/community/Tag';
import { Thread } from '#/data/community/Thread';
import { getHomeTags } from '#/data/community/tags';
import { getComments, getTagHotList, searchQA } from '#/data/community/threads';
import { DynamicConfigCardsSlide } from '#/data/configuration/HomeConfigs';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { searchCaseStudy } from '#/data/content/cases/cases';
import { Offer } from '#/data/content/cases/Offer';
import { searchOffers } from '#/data/content/cases/offers';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';
import { Opportunity } from '#/data/content/opportunity/Opportunity';
import { searchOpportunities } from '#/data/content/opportunity/opportunities';
import { Program } from '#/data/content/program/Program';
import { getProgram, searchProgram } from '#/data/content/program/programs';
import { HomeHotSpot } from '#/home/stream/HomeHotSpot';
import { HomeRecommendedFieldOfStudy } from '#/home/stream/HomeRecommendedFieldOfStudy';
import { HomeRecommendedInstitute } from '#/home/stream/HomeRecommendedInstitute';
import { QARecommendedAnswers } from '#/home/stream/QARecommendedAnswers';
import { homeStreamRefreshQuery } from '#/home/stream/queries';
import { Loaded } from '#/widgets/frame/Loaded';
import { StarRating } from '#/widgets/inputs/StarRating';
import { drawing } from '../drawing';
import { Pages } from '../Pages';

/** What the sample service answers to a request that the client makes. */
function Answered<T>({ to, children }: { to: () => Promise<T>; children: (answer: NonNullable<T>) => ReactNode }) {
  // The type of the answer leaves out null, so the pages below use it without a check of their
  // own.
  return <Loaded from={useLoad(to)}>{children}</Loaded>;
}

const scenario = 'graduate_abroad';
/**
 * Shared by the searches, so that a page holds at most 30 samples after the handmade records.
 */
const page = { offset: 0, size: 30 };
/**
 * It serves as name, title, note and address alike, so that cutting and wrapping show in each kind
 * of card.
 */
const long = 'A name that goes on and on, until no phone has the room to show all of it in two lines of a card';
/**
 * Spread into an institute, this gives it an English name and no Chinese one, so a card has to do
 * with the one language.
 */
const english = { wikipedia: { localized_name: { en: 'Larkmoor Institute of Technology and the Applied Arts' } } };

/**
 * One program for each of three degrees. The first has little but a long name. The second has
 * labels, a contact and an address that ends in a line break. The third has a city but no
 * institute.
 */
const barePrograms = [
  new Program({
    id: '1',
    basic: { name: long, degree: 'master', year: 2027, institute: { slug: 'us.x', ...english } },
  }),
  new Program({
    id: '2',
    basic: { name: '量子信息科学暑期学校', degree: 'opportunity', cooperate_status: 'cooperation' },
    opportunity: { kind: ['open_phd_position'], labels: ['hot', 'reservation', 'bigger'], address: `${long}\n` },
    info: { contact: [{ name: '招生办公室 林老师' }] },
  }),
  new Program({ id: '3', basic: { name: '实习', degree: 'position' }, position: { city: '杭州' } }),
];

/**
 * The card is a parameter, so two looks can be compared on the same programs. It must take the
 * props of ProgramItem. The word to highlight holds a Latin and a Chinese part.
 */
const Programs = ({ Card }: { Card: typeof ProgramItem }) => (
  <Answered to={() => searchProgram(page)}>
    {programs =>
      [...barePrograms, ...programs].map(program => (
        <Card key={program.docId} program={program} whenTapped={openProgram} highlightWord="MS 实习" />
      ))
    }
  </Answered>
);

/**
 * The programs are fetched one by one by id, not searched for. The answers keep the order of the
 * ids, and one failed request fails the page as a whole.
 */
const Heads = () => (
  <Answered
    to={() =>
      Promise.all(['larkmoor-ms-statistics', 'robot-touch-phd', 'yunzhu-data-intern'].map(id => getProgram({ id })))
    }
  >
    {programs =>
      [...barePrograms, ...programs].map(
        program => program && <ProgramItem key={program.docId} program={program} isCard={false} />,
      )
    }
  </Answered>
);

/**
 * The first has only names and a kind. The second has what the first lacks: an institute with
 * three rankings, a term of enrolment, a closing date with a remark, and a contact.
 */
const bareOpportunities = [
  new Opportunity({ basic: { id: '1', name: { en: long }, kind: 'lecture', organizer: { en: long } } }),
  new Opportunity({
    basic: {
      id: '2',
      name: { cn: '量子信息博士直招' },
      kind: 'phd_open_position',
      cooperate_status: 'cooperation',
      related_institute: { slug: 'us.x', ...english, ranking: { qs: 3, times: 12, usnews: 140 } },
    },
    auxiliary: { phd_open_position: { enroll_term: 'fall', enroll_year: '2027' } },
    registration: {
      date: { end_date: '2027-05-01', end_date_description: { cn: '招满即止' } },
      method: { contact: { name: '林老师' } },
    },
  }),
];

/**
 * One list serves the three cards for opportunities, so a card shows lectures and PhD places
 * alike, whichever of them it is meant for.
 */
const Opportunities = ({ Card }: { Card: typeof OpportunityItem }) => (
  <Answered to={() => searchOpportunities(page)}>
    {({ items }) =>
      [...bareOpportunities, ...items].map(data => (
        <Card key={data.basic.id} data={data} onPress={openOpportunity} highlightWord="夏令营" showStatus />
      ))
    }
  </Answered>
);

/**
 * Three mixtures of text and picture: a body and a picture without replies, a reply that is only a
 * picture by an author with an empty profile, and a reply with both, whose author has a long name.
 * The ids are the keys in the lists, so they must differ from those of the samples.
 */
const bareThreads = [
  new Thread({ id: '1', title: long, content: { body: `<p>${long}</p>`, first_image: drawing('First picture') } }),
  new Thread({
    id: '2',
    title: '只有图片的回答',
    replies: [{ id: '1', content: { image_list: [drawing('Answer')] }, author: { profile: {} } }],
  }),
  new Thread({
    id: '3',
    title: '图文并茂的回答',
    content: { first_image: drawing('Cover') },
    replies: [
      {
        id: '1',
        content: { excerpt: long, image_list: [drawing('Answer')] },
        author: { profile: { account_user: { name: '名字很长很长很长的用户' }, institute: english } },
      },
    ],
  }),
];

/**
 * The look changes only the tag given to the cards. The request asks for the order 'hot' in each
 * case, so the pages show the same threads.
 */
const Threads = ({ look }: { look?: 'hot' | 'active' | 'created' }) => (
  <Answered to={() => getTagHotList({ ...page, order_by: 'hot' })}>
    {threads =>
      [...bareThreads, ...threads].map(thread => (
        <ThreadItem key={thread.id} thread={thread} selectTag={look} isBorder highlightWord="answer 专业" />
      ))
    }
  </Answered>
);

/**
 * They differ in what is known of the place and in rank: 12, then 1204 with four digits, then none
 * at all beside a long name. Others and Institutes both use them.
 */
const institutes = [
  new Institute({ slug: 'us.x', country_data: 'United States', ranking: { qs: 12 }, ...english }),
  new Institute({
    slug: 'cn.x',
    name: 'Jianglan University',
    state: '浙江',
    state_en: 'Zhejiang',
    city_data: '杭州',
    ranking: { qs: 1204 },
    wikipedia: { localized_name: { cn: '江澜大学', en: 'Jianglan University' } },
  }),
  new Institute({ slug: 'uk.x', name: long, state: '英格兰', state_en: 'England', country_data: '英国' }),
];

/**
 * One request asks for six kinds together, so the cards appear mixed as they come in the answer.
 */
const Stream = () => (
  <Answered
    to={() =>
      homeStreamRefreshQuery(
        {
          count: 40,
          kinds: ['news', 'smq', 'topic', 'program', 'opportunity', 'feed'],
          scenario,
          lat: undefined,
          lon: undefined,
          labels: [],
          institute_slug: '',
        },
        { withFields: false },
      )
    }
  >
    {items =>
      items.map(({ id, kind, news, smq, topic, program, opportunity, feed }, index) => {
        // An item carries its record in the field named after its kind, so the kind must be tested
        // before that field is read.
        if (kind === 'smq') return <SmqItem key={id} tag={smq} onPress={() => {}} />;
        if (kind === 'program') return <ProgramItem key={id} program={program} hideUpdatedTime />;
        if (kind === 'opportunity') return <OpportunityItem key={id} data={opportunity} />;
        if (kind === 'feed') return <ThreadItem key={id} thread={feed} />;
        if (kind === 'topic') return <TopicItem key={id} thread={topic} onPress={() => {}} />;
        // What is left is news. Odd places highlight a word, even ones hide date and description,
        // so neighbouring news show both looks.
        return index % 2 ? (
          <NewsItemWithThumbnails key={id} data={news} highlightWord="大学" />
        ) : (
          <NewsItemWithThumbnails key={id} data={news} hideDate hideDesc />
        );
      })
    }
  </Answered>
);

/**
 * Shown twice below, once with a known section and once with the key 'unknown'.
 */
const field = new FieldOfStudy({ key: 'computer_science', name: { cn: '计算机科学', en: 'Computer Science' } });

/**
 * No request is made here. The pairs set a full card beside a bare one, such as a topic with an
 * introduction and one without, or stars at 3.9 beside hollow ones that can be tapped. The six
 * thumbnails end in an empty fragment, which leaves the picture itself unchanged.
 */
const Others = () => (
  <>
    <NewsItem data={new News({ title: long, excerpt: long, published_time: '2027-01-02T03:04:05' })} />
    <NewsItemWithThumbnails
      data={new News({ title: long, thumbnails: ['1', '2', '3', '4', '5', '6'].map(name => `${drawing(name)}#`) })}
      hideDate
    />
    <TopicItem thread={new Thread({ title: long })} onPress={() => {}} />
    <SmqItem tag={new Tag({ key: '没有介绍的话题' })} onPress={() => {}} />
    <SmqItem
      tag={
        new Tag({ intro_thread: { title: long, content: { first_paragraph: long, first_image: drawing('Topic') } } })
      }
      onPress={() => {}}
    />
    <HomeRecommendedFieldOfStudy data={field} sectionKey="career" />
    <HomeRecommendedFieldOfStudy data={field} sectionKey="unknown" />
    {institutes.map(institute => (
      <HomeRecommendedInstitute key={institute.slug} data={institute} num_programs={12} num_cases={0} />
    ))}
    <StarRating star={3.9} />
    <StarRating star={3} hollow starSize={20} onClick={() => {}} />
  </>
);

/**
 * The thread, its reply and the author share one id; only the author's name varies, from short to
 * very long.
 */
const threadOf = (id: string, name: string) =>
  new Thread({ id, title: long, replies: [{ id, author: { id, profile: { account_user: { name } } } }] });
/**
 * With 702 by 224 the sides differ, so drawing makes banners with the title on them and not
 * crests.
 */
const slides = ['申请季', 'Summer schools', '奖学金'].map(
  title => new DynamicConfigCardsSlide({ title, image_url: drawing(title, 702, 224) }),
);

/**
 * The banner comes with three slides and then with one, where there is nothing to swipe to. The
 * tags are fetched once and serve both the row of recommended tags and the list below it.
 */
const Hub = () => (
  <>
    <SwiperBanner slide={slides} onPressSlide={() => {}} />
    <SwiperBanner slide={slides.slice(0, 1)} onPressSlide={() => {}} />
    <HomeHotSpot slides={slides} onPress={() => {}} />
    <QARecommendedAnswers threads={[threadOf('1', '林知夏'), threadOf('2', long)]} />
    <Answered to={getHomeTags}>
      {tags => (
        <>
          <QARecommendedTags tags={tags} />
          {tags.map(tag => (
            <TagRowWithFollow key={tag.key} tag={tag} useFollowFeature highlightWord="大学" />
          ))}
        </>
      )}
    </Answered>
  </>
);

/**
 * The offer is declared further down. That works because it is read when the page renders, after
 * the module has run to its end.
 */
const Offers = () => (
  <Answered to={() => searchOffers(page)}>
    {offers => [bareOffer, ...offers].map(offer => <OfferItem key={offer.offerID} offer={offer} onPress={() => {}} />)}
  </Answered>
);
/**
 * It names no institute, and the decision is 'unknown', so the card has to cope with both.
 */
const bareOffer = new Offer({
  id: '1',
  program: long,
  note: long,
  decision: 'unknown',
  created: '2027-01-02T03:04:05',
});

/**
 * The first case has nothing but an id. The second fills the card: five exams at once, a checklist
 * count of five digits, a score with three decimals, and a master's degree without a score.
 */
const bareCases = [
  new CaseStudy({ id: '1' }),
  new CaseStudy({
    id: '2',
    title: long,
    province: '内蒙古自治区',
    num_checklist: 12345,
    my_checklist: { id: '1' },
    decision: { institute: { slug: 'us.x', ...english } },
    application: { degree: 'mix', year: 2026, field_of_studies: [{ key: '1', name: { cn: long, en: long } }] },
    background: {
      undergrad: { gpa: { score: 3.456, scale: 4 }, institute: { name: long } },
      master: { institute: { name: long } },
    },
    exam: {
      toefl: { total: 118 },
      ielts: { total: 8 },
      gre: { total: 335 },
      gmat: { total: 780 },
      lsat: { total: 175 },
    },
  }),
];

/**
 * Both case cards get the same cases, so they must accept the same props.
 */
const Cases = ({ Card }: { Card: typeof CaseCard }) => (
  <Answered to={() => searchCaseStudy(page)}>
    {cases =>
      [...bareCases, ...cases].map(one => (
        <Card key={one.id} caseStudy={one} onPress={openCase} highlightWord="phone 硕士" />
      ))
    }
  </Answered>
);

/**
 * The handmade threads serve here again, now as questions, so the ones without a body or a title
 * picture are tried in this card too.
 */
const Questions = () => (
  <Answered to={() => searchQA(page)}>
    {threads =>
      [...bareThreads, ...threads].map(thread => (
        <QuestionCard key={thread.id} question={thread} whenTitleTapped={() => {}} highlightWord="专业" />
      ))
    }
  </Answered>
);

/**
 * The keys are the names in the bar, in this order, and the first is shown at the start. A key
 * that looks like a whole number would move to the front, as JavaScript orders them so. The table
 * stays outside the component: a function made anew at each render would count as another
 * component and lose its state.
 */
const pages: Record<string, () => ReactNode> = {
  Programs: () => <Programs Card={ProgramItem} />,
  'Programs 2': () => <Programs Card={ProgramItemV2} />,
  Heads: () => <Heads />,
  Opportunities: () => <Opportunities Card={OpportunityItem} />,
  Lectures: () => <Opportunities Card={OpportunityItem_v2} />,
  PhD: () => <Opportunities Card={OpportunityItemnew} />,
  // Without a look the card gets no tag, which gives the plain form beside the three that follow.
  Threads: () => <Threads />,
  Hot: () => <Threads look="hot" />,
  Active: () => <Threads look="active" />,
  Created: () => <Threads look="created" />,
  Stream: () => <Stream />,
  Others: () => <Others />,
  Hub: () => <Hub />,
  Offers: () => <Offers />,
  Cases: () => <Cases Card={CaseCard} />,
  Gaokao: () => <Cases Card={GaokaoCaseCard} />,
  Questions: () => <Questions />,
  // Only the first comment of the answer is used, once for each type, so the sample reply must
  // have at least one. The undefined type needs a key of its own, 'plain'.
  Comments: () => (
    <Answered to={() => getComments({ id: 'q01', reply_id: 'q01a1' })}>
      {({ comments: [comment] }) =>
        ([undefined, 'golden', 'hot', 'preview'] as const).map(type => (
          <CommentItem
            key={type ?? 'plain'}
            comment={comment!}
            type={type}
            onReplyWithDefaultText={() => {}}
            onDelete={() => {}}
          />
        ))
      }
    </Answered>
  ),
  // The modal is told to show, and its callback changes nothing, so nothing here closes it.
  Report: () => <ComplaintsModal isShowModal onChangeComplaints={() => {}} complaintsId={{}} threadKind="thread" />,
  // It returns an array, so the items need keys. The rank is taken from 'qs', which the last of
  // the institutes doesn't have.
  Institutes: () =>
    institutes.map(institute => (
      <InstituteItem
        key={institute.slug}
        institute={institute}
        whenTapped={() => {}}
        rankingKey="qs"
        highlightWord="institute"
      />
    )),
};

export function Cards() {
  // The function makes the state once, at the first render. A new AppState at each render would
  // throw away what the cards had changed in it. As it lives above the pages, it also lasts when
  // another page is chosen.
  const [appState] = useState(() => new AppState());
  return (
    <AppStateProvider value={appState}>
      <Pages pages={pages} ground={Colors.ground} />
    </AppStateProvider>
  );
}
