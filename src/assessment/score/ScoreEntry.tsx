import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { gql } from '#/core/documents';
import { NavigationService } from '#/core/navigation';
import { none, query } from '#/core/requests';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { withAccount } from '#/core/withAccount';
import { hasScoreReport } from '#/data/content/assessments';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { Introduction } from '../frame/Introduction';
import { ScoreReport } from './ScoreReport';
import { scoreFlow } from './ScoreStep';

const title = '高考报考测评';

const hasProfiles = query(
  'ceping.gaokao2.listUserProfiles',
  (profiles: unknown) => Array.isArray(profiles) && profiles.length > 0,
  gql<{ user_id: string }>`query cepingList($user_id: String) {
    ceping { gaokao2 { listUserProfiles(user_id: $user_id) } }
  }`,
);

/** Where users of the site's assessment go on. */
const getStart = async (user: { user_id: string }) =>
  (await hasProfiles(user).catch(none)) ? 'analysis/recommend' : 'introduction';

/** The assessment by gaokao score takes an account. */
export const ScoreEntry = observer(() => {
  const { isTrial, uuid } = useAppState();
  return isTrial ? <ScoreIntroduction /> : <OnSite userId={uuid} />;
});

const OnSite = observer(({ userId }: { userId: string }) => {
  const start = useLoad(getStart, { user_id: userId });
  const hasReport = useLoad(hasScoreReport);
  const name = hasReport.value ? `${title}报告` : title;
  if (!start.value) {
    return (
      <NavigationView title={name}>
        <Loaded from={start}>{() => null}</Loaded>
      </NavigationView>
    );
  }
  const url = `/ceping-cn/gaokao-score-m/ceping/${start.value}`;
  return <ScoreReport title={name} urlConfig={{ type: 'pre_build', url }} />;
});

const others = [
  ['高考专业测评', 'assessment_gaokaofos_introduction'],
  ['高考职业测评', 'assessment_gaokaocareer_introduction'],
] as const;

function ScoreIntroduction() {
  const appState = useAppState();
  const [field, career] = others.map(([name, routeName]) => (
    <Text
      key={name}
      accessibilityRole="link"
      onPress={() => NavigationService.navigate({ routeName })}
      style={styles.link}
    >
      {name}
    </Text>
  ));
  return (
    <Introduction
      flow={scoreFlow(title)}
      titles={['个性化精准推荐', '一键生成最适志愿表']}
      blocks={[
        {
          icon: 'you_will_get',
          title: '你还将获得：',
          tips: ['各校录取概率分析', '模拟志愿填报工具', '志愿表填报分析', '各校各专业招生数据', '学校及专业数据'],
        },
      ]}
      picture="gaokao_fenshu_index"
      right={null}
      // The entry shows the site by itself once there is an account.
      onStart={() => withAccount(appState, () => {}, { resume: { routeName: 'assessment_fenshu_index' } })}
    >
      <Text style={styles.note}>
        为得到更准确的结果，请选择专业或职业偏好，如不明确，建议先进行{field}或{career}
      </Text>
    </Introduction>
  );
}

const styles = StyleSheet.create({
  note: { ...texts.text, color: Colors.text_lv3 },
  link: { color: Colors.themeBlue },
});
