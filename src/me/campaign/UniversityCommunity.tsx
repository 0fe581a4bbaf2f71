import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { ShareTargets } from '#/cards/ShareTargets';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { gql } from '#/core/documents';
import { NavigationService } from '#/core/navigation';
import { isAndroid } from '#/core/platform';
import { query } from '#/core/requests';
import { screen } from '#/core/screen';
import { settings } from '#/core/settings';
import { NativeGateway } from '#/core/shell';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { ProfileTags } from '#/data/community/Profile';
import { getInstituteQATag } from '#/data/community/tags';
import { I18n, message } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { SettingInstituteAndFos } from './SettingInstituteAndFos';
import { invitationTo } from './share';
import { TagReferenceBook } from './TagReferenceBook';

const getGroups = query(
  'dynamic_config.get_qq_group',
  (numbers: unknown) => (Array.isArray(numbers) ? numbers.join('、') : ''),
  gql<{ kind: string; slug: string }>`
    query getQQGroups($kind: String, $slug: String) { dynamic_config { get_qq_group(kind: $kind, slug: $slug) } }
  `,
);

/** The campaign's article about everything. */
const GUIDE = 'Z7AXqCqzRa';

/** Their addresses stand in the settings, in the same order. */
const offers: [PictureName, name: string, width: number][] = [
  ['aiqiyi', '爱奇艺VIP会员7天体验卡', 189],
  ['jiazideng', 'Yeelight夹子灯最低39元给你撑腰', 243],
  ['wanba', '玩吧20元道具礼包', 147],
  ['daoke', 'WPS稻壳会员15天体验卡', 189],
  ['huawei', '华为学生200元礼包', 158],
  ['yashua', '德国铂瑞电动牙刷优惠购', 186],
];

const giftRules = [
  '礼包说明',
  '1. 本礼包仅限参与新生助力活动的登录用户领取。',
  '2. 每位参与本次活动的用户限领取一次新生礼包。',
  '3. 礼包奖品均来自合作商家，最终奖励以领取结果为准。',
];

const schoolPages = [
  { name: '院系简介', icon: 'tag_abroad', routeName: 'institute_in_jianjie', label: 'briefintro' },
  { name: '师资专业', icon: 'qa_institute_first_week', routeName: 'institute_in_shizi', label: 'teacher' },
  { name: '毕业去向', icon: 'tag_graduate', routeName: 'institute_in_biye', label: 'graduates' },
] as const;

const count = (label: string) => Analytics.sendGAIEvent('operation', 'freshmen_redirect', label);

function open(label: string, to: Destination) {
  count(label);
  NavigationService.navigate(to);
}

/** The address for friends, on the site that the shell itself opens. What follows the marker is the user's session. */
async function shareContent() {
  const address = await NativeGateway.buildSessionUrl('').catch(() => '');
  const [site, session] = address.split('/app/session/');
  return invitationTo(session === undefined ? undefined : `${site}/`);
}

/** All for the new student of one university. */
export const UniversityCommunity = observer(() => {
  const appState = useAppState();
  const [entered, enter] = useState(appState.accountInfo?.account.tag);
  return entered?.institute_slug ? (
    <Zone tag={entered} />
  ) : (
    <SettingInstituteAndFos
      from="activity"
      submitBtnText="进入活动"
      callBack={() => enter(appState.accountInfo?.account.tag)}
    />
  );
});

const Zone = observer(({ tag: { institute_slug: slug, institute, field_of_study: major } }: { tag: ProfileTags }) => {
  const { cnName: school } = institute;
  const { fosKey, cnName: majorName, category } = major;
  const guides = useLoad(getInstituteQATag, { tag: slug });
  const groups = useLoad(getGroups, { kind: 'institute', slug });
  usePageView('freshmen_activity_home');
  return (
    <NavigationView title="我的大学专区">
      <ScrollView style={sharedStyles.ground}>
        <View style={styles.first}>
          <QvTouchableOpacity
            accessibilityRole="imagebutton"
            accessibilityLabel="新生入学必读"
            onPress={() => open(`topic_${GUIDE}`, { routeName: 'question', params: { threadID: GUIDE } })}
          >
            <Image
              source={picture('activity_banner_v3')}
              resizeMode="stretch"
              style={[fullWidth('activity_banner_v3'), isAndroid && { height: 112 }]}
            />
          </QvTouchableOpacity>
          {guides.value && (
            <TagReferenceBook
              tagInfo={guides.value}
              onlyShowItems
              onlyShowChineseName
              callBack={() => count(`topic_${GUIDE}`)}
            />
          )}
        </View>
        <ZoneSection
          title="我的学校"
          onMore={() => open(`institute_in_${slug}_more`, { routeName: 'institute', params: { slug } })}
        >
          <View style={styles.tiles}>
            {schoolPages.map(({ name, icon, routeName, label }) => (
              <QvTouchableOpacity
                key={name}
                accessibilityRole="link"
                onPress={() => open(`institute_in_${slug}_${label}`, { routeName, params: { slug } })}
                style={styles.tile}
              >
                <Image source={picture(icon)} style={styles.icon} />
                <Text style={texts.text}>{name}</Text>
              </QvTouchableOpacity>
            ))}
          </View>
        </ZoneSection>
        {fosKey !== '' && (
          <ZoneSection title="我的专业">
            <QvTouchableOpacity
              accessibilityRole="link"
              onPress={() =>
                open(`fos_${message('fos_category_', category, I18n.tcn) ?? ''}_${majorName}_about`, {
                  routeName: 'field_of_study',
                  params: { fosKey },
                })
              }
              style={styles.major}
            >
              <Image source={picture('tag_abroad')} style={styles.icon} />
              <View style={styles.words}>
                <Text style={texts.rowTitle}>{`${majorName}子专业简介`}</Text>
                <Text style={texts.note}>专业历史、核心课程、就业形势、薪资概览等</Text>
              </View>
              <Icon name="angle-right" size={20} color={Colors.text_lv3} />
            </QvTouchableOpacity>
          </ZoneSection>
        )}
        <ZoneSection title="问答专区">
          <View style={styles.tiles}>
            <Picture
              name="qa_bg1"
              label={`${school} 问答`}
              onPress={() =>
                open(`tag_${school}`, { routeName: 'institute', params: { slug, defaultTab: 'community' } })
              }
            />
            <Picture
              name="qa_bg2"
              label={`${majorName} 问答`}
              onPress={() =>
                open(`tag_${majorName}`, { routeName: 'field_of_study', params: { fosKey, defaultTab: 'qa' } })
              }
            />
          </View>
        </ZoneSection>
        {groups.value !== undefined && (
          <ZoneSection title="新生群">
            <Text selectable style={texts.text}>
              你的大学新生群QQ号：
              <Text style={{ color: Colors.themeRed }}>{groups.value}</Text>
            </Text>
          </ZoneSection>
        )}
        <ZoneSection title="入学礼包">
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.offers}>
            {offers.map(([name, label, width], at) => (
              <QvTouchableOpacity
                key={name}
                accessibilityRole="link"
                accessibilityLabel={label}
                onPress={() => {
                  Analytics.sendGAIEvent('operation', `gift${at + 1}`, label);
                  NavigationService.navigate({ routeName: 'webview', params: { uri: settings.freshmanOffers[at]! } });
                }}
              >
                <Image source={picture(name)} style={{ width, height: 84 }} />
              </QvTouchableOpacity>
            ))}
          </ScrollView>
          {giftRules.map(rule => (
            <Text key={rule} style={texts.note}>
              {rule}
            </Text>
          ))}
        </ZoneSection>
        <View style={styles.share}>
          <Text style={styles.invite}>分享活动给好友，一起来领新生礼包！</Text>
          <ShareTargets
            targets={['wechat_timeline', 'wechat', 'qzone', 'qq']}
            share={shareContent}
            view="freshmen_activity_home"
          />
        </View>
      </ScrollView>
    </NavigationView>
  );
});

const ZoneSection = ({ title, onMore, children }: { title: string; onMore?: () => void; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text style={texts.sectionTitle}>{title}</Text>
      {onMore && (
        <Text accessibilityRole="link" onPress={onMore} style={styles.more}>
          {'查看全部\u00a0>'}
        </Text>
      )}
    </View>
    {children}
  </View>
);

const Picture = ({ name, label, onPress }: { name: PictureName; label: string; onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="link" accessibilityLabel={label} onPress={onPress}>
    <Image source={picture(name)} resizeMode="stretch" style={styles.picture} />
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  first: { marginBottom: 8, backgroundColor: '#fff' },
  section: { gap: 12, marginBottom: 8, padding: pageEdge, backgroundColor: '#fff' },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  more: { ...texts.text, color: Colors.text_lv3 },
  tiles: { flexDirection: 'row', gap: 8 },
  tile: { flex: 1, alignItems: 'center', gap: 6, paddingVertical: 10, borderRadius: 4, backgroundColor: Colors.ground },
  icon: { width: 32, height: 32 },
  major: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  picture: { width: (screen.width - 2 * pageEdge - 8) / 2, height: 72, borderRadius: 4 },
  offers: { gap: 8 },
  share: { gap: 20, minHeight: 200, padding: pageEdge, backgroundColor: '#fff' },
  invite: { ...texts.text, textAlign: 'center' },
});
