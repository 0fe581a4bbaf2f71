/*
 * Fills five gallery screens with widgets in various states and hands them to Pages as one map.
 * Many of the widgets get fixed props and empty handlers, so what they show is set here and not by
 * any app data. Only Follow and Guide keep state at this level, and each mounted copy has its own.
 * One repeated bilingual text is cut to several lengths to feed the text widgets, the cards and
 * the task.
 */
import { type ReactNode, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { ReviewTask } from '#/assessment/frame/ReviewTask';
import { useToggle } from '#/core/useToggle';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Button, FollowButton, ShadowButton, ThemeRedButton } from '#/widgets/buttons/buttons';
import { SelectableCard } from '#/widgets/buttons/SelectableCard';
import { ToolCard } from '#/widgets/buttons/ToolCard';
import { RingChart } from '#/widgets/charts/RingChart';
import { ValueChart } from '#/widgets/charts/ValueChart';
import { GuideMask } from '#/widgets/frame/GuideMask';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { Avatar } from '#/widgets/pictures/Avatar';
import { BlurOverlay } from '#/widgets/pictures/BlurOverlay';
import { GradientView } from '#/widgets/pictures/GradientView';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { TagLabel } from '#/widgets/texts/TagLabel';
import { TextHighlight } from '#/widgets/texts/TextHighlight';
import { Pages } from '../Pages';

/**
 * Children that run out of width wrap onto a further line, with the same gap of 12 between lines
 * as between neighbours.
 */
const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12, alignItems: 'center' }}>{children}</View>
);

/**
 * One copy is 88 characters, 18 of them in the Chinese sentence, so the whole is 440. A cut at 40
 * therefore ends inside the first English sentence, while cuts at 90 and 110 run 2 and 22
 * characters into the second copy.
 */
const long =
  '阿姆斯特丹的大学以其研究与开放著称。It is known for research, and for a campus in the middle of the city. '.repeat(
    5,
  );

function Follow() {
  // Stands in for a request: it resolves after 1.5 seconds, which leaves time to see the loading
  // state, and it never rejects, so a failed toggle can't be seen here.
  const send = () => new Promise(resolve => setTimeout(resolve, 1500));
  const { on, toggle, busy } = useToggle('thread', '1', false, send);
  return <FollowButton followed={on} loading={busy} onPress={toggle} />;
}

/**
 * The same kinds of button stand both in wrapping rows and in a centred column, since the parent's
 * layout can alter their width. Among the follow buttons only the two Follow copies can change;
 * the others have their state fixed by props.
 */
const Buttons = () => (
  <View>
    <Row>
      <Follow />
      <Follow />
      <FollowButton followed />
      <FollowButton loading />
      <FollowButton text={{ unfollowed: I18n.t.qa_attention_questions }} />
    </Row>
    <Row>
      <ThemeRedButton title={I18n.t.send} />
      <ShadowButton title={I18n.t.sign_in} onPress={() => {}} />
      <ShadowButton title={I18n.t.submit} disable />
      <ShadowButton title="OK" style={{ width: 100, height: 44 }} />
      <ShareItem />
    </Row>
    <View style={{ gap: 12, alignItems: 'center' }}>
      <ThemeRedButton title={I18n.t.send} />
      <ShadowButton title={I18n.t.sign_in} />
      <FollowButton text={{ unfollowed: I18n.t.qa_attention_questions }} />
    </View>
    <Row>
      <Button text={I18n.t.ok} onClick={() => {}} />
      <Button text={I18n.t.ok} disable style={{ width: 100 }} />
    </Row>
    <SelectableCard onChange={() => {}} defaultChecked>
      <Text>Chosen at first</Text>
    </SelectableCard>
    <SelectableCard onChange={() => {}}>
      <Text>{long.slice(0, 90)}</Text>
    </SelectableCard>
    <SelectableCard disabled>
      <Text>Disabled</Text>
    </SelectableCard>
  </View>
);

/**
 * Pairs long and short input for the same widget: the 40-character cut may need no folding where
 * the full text does. The highlight words have a leading space, a double space and a lone
 * parenthesis, so splitting must cope with empty parts, and a pattern built from them must escape
 * the parenthesis.
 */
const Texts = () => (
  <View style={{ padding: 15, gap: 12 }}>
    <ExpandableText content={long} />
    <ExpandableText content={long} isNew unfoldedLineNumber={2} />
    <ExpandableText content={long.slice(0, 40)} />
    <TextHighlight highlightWord=" known  city 大学 (">{long.slice(0, 110)}</TextHighlight>
    <View style={{ flexDirection: 'row' }}>
      <TagLabel text="公立" />
      <TagLabel text="Private" />
      <TagLabel text="A headquarters with a very long name indeed" style={{ flexShrink: 1 }} />
    </View>
    <ToolCard imageUrl="qa_tag_default" title="Computer Science" desc="计算机专业介绍" highlightWord="computer" />
    <ToolCard imageUrl="default_major" title="Title alone" noBorderShadow />
    <Row>
      <GradientView colors={['#ffb05d', '#f76b1c']} style={{ padding: 6 }}>
        <Text style={{ color: '#fff' }}>SAT 1450</Text>
      </GradientView>
      <GradientView
        colors={['#89d0ff', '#6a74ce']}
        startPoint={[0, 0]}
        endPoint={[1, 1]}
        borderRadii={[5, 5, 5, 5]}
        style={{ width: 60, height: 60 }}
      />
      <Avatar />
      <Avatar completeUrl="qvlogo" style={{ width: 50, height: 50, borderRadius: 25 }} />
    </Row>
    <View>
      <Text>{long}</Text>
      <BlurOverlay style={{ position: 'absolute', top: 40, bottom: 0, left: 0, right: 0, alignItems: 'center' }}>
        <ShadowButton title={I18n.t.sign_in} style={{ marginTop: 30 }} />
      </BlurOverlay>
    </View>
  </View>
);

/**
 * Values fall by 5 from 31, giving 31, 26, 21, 16, 11 and 6. An eighth label would make its value
 * negative (31 - 35 = -4).
 */
const industries = ['北京', '互联网与电子商务', 'Public services', '教育', 'Banking', '信息传输与软件服务业'].map(
  (label, index) => ({
    label,
    value: 31 - index * 5,
  }),
);

/**
 * The small rings take shares of 1, so the second slice is the remainder: 0.2 leaves 0.8, and 1
 * leaves an empty slice of 0. The year bars run from 55000 (4 × 13750) to 110000. In the last line
 * chart the third point is undefined, a gap and not a zero, and its scale reaches 20 although the
 * highest point is 12.
 */
const Charts = () => (
  <View style={{ gap: 20 }}>
    <RingChart
      title={I18n.t.sex_ratio}
      slices={[
        { value: 64, color: '#89d0ff', text: `${I18n.t.boys}: 64%` },
        { value: 36, color: '#ff847b', text: `${I18n.t.girls}: 36%` },
      ]}
    />
    <Row>
      {[0.2, 0.75, 1].map(value => (
        <RingChart
          key={value}
          size={60}
          slices={[
            { value, color: '#24a8ff' },
            { value: 1 - value, color: '#D3EEFF' },
          ]}
        />
      ))}
    </Row>
    <ValueChart type="bar" data={industries} unit="%" withValues slanted />
    <ValueChart
      type="bar"
      data={[2012, 2013, 2014, 2015, 2016].map(year => ({ label: `${year}年`, value: (year - 2008) * 13750 }))}
      height={131}
    />
    <ValueChart
      type="line"
      data={[5200, 8100, 12300, 15000].map((value, index) => ({ label: `${index + 1}`, value }))}
      withValues
    />
    <ValueChart
      type="line"
      data={[3, 5, undefined, 12, 8, 4, 9].map((value, index) => ({ label: `0${index + 1}`, value }))}
      color="#bad5ee"
      pointColor="#24a8ff"
      scale={[0, 4, 8, 12, 16, 20]}
      average={{ value: 6.5, label: 'Average: 6.50' }}
      height={230}
    />
  </View>
);

function Guide() {
  // Starts shown, and nothing here sets it back to true: once closed, the mask returns only when
  // Guide is mounted anew.
  const [show, setShow] = useState(true);
  return (
    <View style={{ height: 700, justifyContent: 'flex-end' }}>
      <Image source={picture('qa_modal')} style={{ width: 90, height: 90 }} />
      <GuideMask
        show={show}
        callback={() => setShow(false)}
        left={0.3}
        img="toolbox_modal"
        title={I18n.t.toolbox_modal_title}
        content={I18n.t.toolbox_modal_content}
        button={I18n.t.modal_close}
      />
    </View>
  );
}

/**
 * The text beneath is ten copies of the sentence pair, enough to fill the box behind the task. The
 * visible prop is constant, so nothing at this level can hide it.
 */
const Task = () => (
  <View style={{ height: 600, padding: 12 }}>
    <Text>{long.repeat(2)}</Text>
    <ReviewTask
      visible
      config={{
        introContent: () => <Text style={{ marginTop: 12 }}>参加活动，即可查看完整的推荐</Text>,
        // Both routes do nothing, so the gallery needs no navigation to show the task.
        introRoute: () => {},
        joinRoute: () => {},
        entryTitle: '立即参加',
      }}
    />
  </View>
);

/**
 * The shorthand keys take the components' own names, so renaming a component also renames its key
 * in the map.
 */
export const Misc = () => <Pages pages={{ Buttons, Texts, Charts, Guide, Task }} ground="#fff" />;
