/*
 * Two list pages of the community, both built on BaseFlatList from a request function, its
 * variables and a row component. Pressing a notice navigates to the `flexibleWebView` route with
 * the notice's HTML body and a layout function that puts the resulting content into a page of this
 * app. The member page sets a heading row above the list; it uses the same role and points styles
 * as the rows, which is what lines the columns up.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { formatTime } from '#/core/times';
import { usePageView } from '#/core/usePageView';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { Avatar } from '#/widgets/pictures/Avatar';
import { getTVJPermission } from '../membership';
import type { Member, Notice } from '../models';
import { getNotices, searchMembers } from '../queries';
import { RolePill } from './RolePill';

/** News and rules of the campus community. */
export function QvStoreTVJNotice() {
  usePageView('tavijiang_news_list');
  return (
    <NavigationView title="通知公告">
      <BaseFlatList
        request={getNotices}
        variables={{}}
        keyExtractor={({ id }) => id}
        ListEmptyText="暂无通知"
        renderItem={({ item }) => <NoticeRow notice={item} />}
      />
    </NavigationView>
  );
}

/**
 * The margin goes to 0 so that the padding alone sets the distance to the edge, equal to
 * `pageEdge` elsewhere in the app.
 */
const htmlStyle = `body { margin: 0; padding: ${pageEdge}px; }`;

/**
 * The title takes the width that the date leaves and is cut to one line, so rows keep the same
 * height.
 */
const NoticeRow = ({ notice: { id, title, created, body } }: { notice: Notice }) => (
  <QvTouchableOpacity
    accessibilityRole="button"
    style={styles.notice}
    onPress={() =>
      NavigationService.navigate({
        routeName: 'flexibleWebView',
        params: {
          flexibleWebViewSource: { kind: 'body', source: { body, htmlStyle } },
          // The closure carries the id along, so the route that shows the HTML needs no knowledge
          // of notices.
          layout: text => <NoticePage id={id}>{text}</NoticePage>,
        },
      })
    }
  >
    <Text style={[texts.text, styles.grow]} numberOfLines={1}>
      {title}
    </Text>
    <Text style={texts.note}>{formatTime(created, 'YYYY-MM-DD')}</Text>
  </QvTouchableOpacity>
);

/**
 * A component of its own, because `usePageView` is a hook and needs a component to run in.
 */
function NoticePage({ id, children }: { id: string; children: ReactNode }) {
  // Counted per notice: id "12" reports as `tavijiang_news_12`.
  usePageView(`tavijiang_news_${id}`);
  return <NavigationView scrollEnabled>{children}</NavigationView>;
}

/** Everybody of the community at one institute. */
export function QvStoreTVJTeam({ slug, instituteName = '' }: { slug: string; instituteName?: string }) {
  // The slug selects the members; the institute's name serves the heading alone, which reads
  // "Tavi-" without one.
  usePageView('tavijiang_my_team');
  return (
    <NavigationView title="Tavi团队">
      <BaseFlatList
        request={searchMembers}
        variables={{ institute_slug: slug }}
        renderItem={({ item }) => <MemberRow member={item} />}
        ItemSeparatorComponent={null}
        ListEmptyComponent={null}
        ListHeaderComponent={
          <>
            <Text style={styles.institute}>{`Tavi-${instituteName}`}</Text>
            <View style={sharedStyles.separator} />
            <View style={styles.member}>
              <Text style={[texts.note, styles.grow]}>用户名</Text>
              <Text style={[texts.note, styles.role]}>职称</Text>
              <Text style={[texts.note, styles.points]}>酱油数</Text>
            </View>
          </>
        }
      />
    </NavigationView>
  );
}

/**
 * A long name shrinks and is cut, so the avatar keeps its size. `otherwise` is passed every time,
 * which gives a person without a known role the text "成员" and the member colours.
 */
const MemberRow = ({ member: { points, profile } }: { member: Member }) => (
  <View style={styles.member}>
    <View style={[styles.person, styles.grow]}>
      <Avatar completeUrl={profile.avatarUrl} style={styles.avatar} />
      <Text style={[texts.text, { flexShrink: 1 }]} numberOfLines={1}>
        {profile.userName}
      </Text>
    </View>
    <View style={styles.role}>
      <RolePill role={getTVJPermission(profile.account_user.permission_tags)} otherwise="成员" />
    </View>
    <Text style={[texts.text, styles.points]} numberOfLines={1}>
      {points}
    </Text>
  </View>
);

/**
 * `role` is used on a Text in the heading and on a View in the rows: `textAlign` centres the
 * former, `alignItems` the pill in the latter.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: pageEdge,
    paddingVertical: 16,
  },
  grow: { flex: 1 },
  institute: {
    ...texts.text,
    alignSelf: 'center',
    marginVertical: 16,
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.ground,
  },
  member: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: pageEdge, paddingVertical: 10 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 36, height: 36, borderRadius: 18 },
  role: { width: 60, alignItems: 'center', textAlign: 'center' },
  points: { minWidth: 50, textAlign: 'right' },
});
