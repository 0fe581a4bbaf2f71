import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { gql } from '#/core/documents';
import { query, tell } from '#/core/requests';
import { screen } from '#/core/screen';
import { settings } from '#/core/settings';
import { NativeGateway } from '#/core/shell';
import { formatTime } from '#/core/times';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useShared } from '#/core/useShared';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { bookmark } from '#/data/community/bookmarks';
import { News } from '#/data/community/News';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { HtmlView } from '#/widgets/web/HtmlView';

const getNews = query(
  'news.get',
  News,
  gql<{ id: string }>`
    query newsDetails($id: String!) {
      news {
        get(id: $id) {
          author collected content crawled_time excerpt id published_time scenarios source source_name source_news_id
          source_url status tags thumbnails title praise_points dislike_points user_behavior
        }
      }
    }
  `,
);

type Behavior = 'like' | 'no_help' | 'none';

const evaluateNews = tell(
  'news.evaluate_news',
  gql<{ id: string; behavior: Behavior }>`
    mutation evaluate_news($id: String!, $behavior: String!) {
      news { evaluate_news(id: $id, behavior: $behavior) { error_msg status sub_kind } }
    }
  `,
);

/** An article that the service has found on another site. */
export const NewsDetails = observer(({ id = '' }: { id?: string }) => {
  const { userState } = useAppState();
  const news = useLoad(getNews, { id });
  useAfterLogIn(news.refresh);
  const [isTitlePast, setTitlePast] = useState(false);
  usePageView(`news_${id}`);
  // Whoever has opened one article has seen the guide.
  useEffect(() => userState.setNewsCollectGuide, [userState]);

  return (
    <NavigationView
      title={isTitlePast ? news.value?.title : ''}
      right={news.value && <BookmarkToggle news={news.value} />}
    >
      <Loaded from={news} missing={<DeletedContentView />}>
        {value => <Article news={value} onTitlePast={setTitlePast} />}
      </Loaded>
      {news.value && userState.showNewsCollectGuide && (
        <QvTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={I18n.t.close}
          onPress={userState.setNewsCollectGuide}
          style={styles.guide}
        >
          <Image source={picture('share_tips')} />
        </QvTouchableOpacity>
      )}
    </NavigationView>
  );
});

const BookmarkToggle = observer(({ news: { id, collected } }: { news: News }) => {
  const appState = useAppState();
  const { on, toggle } = useToggle('news', id, collected, wanted => bookmark('news', id, wanted));
  async function press() {
    appState.userState.setNewsCollectGuide();
    if (!(await toggle())) return;
    Analytics.sendGAIEvent('social', on ? 'cancel_bookmark' : 'bookmark', `news_${id}`);
    NativeGateway.toast(on ? '取消收藏' : '收藏成功');
  }
  return (
    <RightItem
      titleContent={{ title: on ? I18n.t.already_archive : I18n.t.archive }}
      titleELement={<SvgIcon icon={on ? SVG_ICONS.after_collection : SVG_ICONS.collection} />}
      handler={() => withAccount(appState, press)}
    />
  );
});

/** The text of another site, kept within the page. */
const css = `
  html { padding: 0 20px; overflow-x: hidden; }
  body { margin: 0; }
  body * { max-width: ${screen.width - 40}px !important; margin-left: 0 !important; margin-right: 0 !important;
    padding-left: 0 !important; padding-right: 0 !important; }
`;

function Article({ news, onTitlePast }: { news: News; onTitlePast: (isPast: boolean) => void }) {
  const { title, source_name, published_time, content } = news;
  const [hasText, setHasText] = useState(false);
  const titleTop = useRef(Number.POSITIVE_INFINITY);
  return (
    <ScrollView
      overScrollMode="never"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onTitlePast(nativeEvent.contentOffset.y > titleTop.current)}
    >
      <Text
        accessibilityRole="header"
        style={styles.title}
        onLayout={({ nativeEvent }) => (titleTop.current = nativeEvent.layout.y)}
      >
        {title}
      </Text>
      <View style={styles.source}>
        {source_name !== '' && <Text style={texts.note}>{source_name}</Text>}
        <Text style={texts.note}>{formatTime(published_time, 'YYYY-MM-DD', 'utc')}</Text>
      </View>
      {content !== '' && <HtmlView html={content} css={css} onLoadEnd={() => setHasText(true)} />}
      {hasText && (
        <>
          <Evaluation news={news} />
          <Text selectable style={styles.disclaimer}>
            {`本信息源自互联网，经Quorvane整理，用于信息交流，内容仅供参考。若有侵权，请联系我们处理，邮箱：${settings.reportEmail}。`}
          </Text>
        </>
      )}
    </ScrollView>
  );
}

/** What the user thinks of the article. */
const Evaluation = observer(({ news: { id, user_behavior, praise_points } }: { news: News }) => {
  const appState = useAppState();
  const { value, change } = useShared(`news evaluation/${id}`, user_behavior as Behavior);
  const likes = praise_points - Number(user_behavior === 'like') + Number(value === 'like');

  function press(behavior: Behavior, action: string) {
    Analytics.sendGAIEvent('operation', `${value === behavior ? 'cancel' : 'click'}_${action}`, `news_${id}`);
    const wanted = value === behavior ? 'none' : behavior;
    const send = () => evaluateNews({ id, behavior: wanted }).then(() => wanted);
    withAccount(appState, () => change(send, () => wanted));
  }
  return (
    <View style={styles.evaluation}>
      <Choice
        icon="xihuan"
        label={I18n.t.liked}
        text={likes > 0 ? String(likes) : ''}
        isOn={value === 'like'}
        onPress={() => press('like', 'like')}
      />
      <Choice
        icon="dianping_delete"
        text="没帮助"
        isOn={value === 'no_help'}
        onPress={() => press('no_help', 'useless')}
      />
    </View>
  );
});

interface ChoiceProps {
  icon: PictureName;
  text: string;
  label?: string;
  isOn: boolean;
  onPress: () => void;
}

function Choice({ icon, text, label = text, isOn, onPress }: ChoiceProps) {
  const color = isOn ? Colors.themeRed : Colors.text_lv2;
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected: isOn }}
      onPress={onPress}
      style={styles.choice}
    >
      <Image source={picture(icon)} style={{ tintColor: color }} />
      <Text style={[texts.text, { color }]}>{text}</Text>
    </QvTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  title: { ...texts.pageTitle, marginTop: 15, marginHorizontal: 20 },
  source: { flexDirection: 'row', gap: 10, marginVertical: 10, marginHorizontal: 20 },
  guide: { position: 'absolute', top: 0, right: 2, zIndex: 1001, elevation: 5 },
  evaluation: { flexDirection: 'row', justifyContent: 'center', gap: 40, marginVertical: 16 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 110,
    height: 36,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: Colors.separatorGray,
  },
  disclaimer: { ...texts.note, marginHorizontal: 20, marginBottom: 30 },
});
