/*
 * Lays out a long page from the fixed lists in contents: a banner, the needs to choose from, the
 * people behind the service and the reasons to take it. Only the needs lead on: tapping one opens
 * the reservation route with the need's key as kind. The source is passed along unchanged, so that
 * a later booking can tell where the user came from. The page keeps no state of its own, so its
 * content changes with those lists.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SwiperBanner } from '#/cards/SwiperBanner';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { usePageView } from '#/core/usePageView';
import { picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { ServiceItems } from './barItems';
import { bannerData, needData, personData, reasonData } from './contents';

/**
 * With canGoBack, only an explicit false counts; a missing value is treated like true.
 */
interface Props {
  canGoBack?: boolean;
  source?: string;
}

/** The older home of the consulting service, which begins with what the user needs. */
export function QvPlusV1({ canGoBack, source }: Props) {
  usePageView('qvplus_home');
  // Passing null for left empties that side of the bar, while undefined is the same as not setting
  // the prop. The people are drawn as a sum: the expert, an equals sign, then the persons with a
  // plus before each but the first, so three persons get two plus signs. The reasons are nested,
  // each title having its own points. Keys come from key or title, so these must be unique within
  // their list.
  return (
    <NavigationView title="QvPlus" left={canGoBack === false ? null : undefined} right={<ServiceItems />}>
      <ScrollView contentContainerStyle={styles.page}>
        <SwiperBanner slide={bannerData}>
          {({ image_url, title, note }) => (
            <OnPicture name={image_url} style={styles.slide}>
              <Text style={styles.slideTitle}>{title}</Text>
              <Text style={styles.slideNote}>{note}</Text>
            </OnPicture>
          )}
        </SwiperBanner>
        <View style={styles.section}>
          <Text style={texts.note}>预约专家，由你的现状开始</Text>
          <Text style={texts.pageTitle}>我现在…</Text>
          {needData.map(({ key, icon, text }) => (
            <QvTouchableOpacity
              key={key}
              accessibilityRole="button"
              style={styles.need}
              onPress={() => NavigationService.navigate({ routeName: 'reservation', params: { kind: key, source } })}
            >
              <Image source={picture(icon)} />
              <Text style={[texts.text, styles.grow]}>{text}</Text>
              <Icon name="angle-right" size={20} color={Colors.text_lv3} />
            </QvTouchableOpacity>
          ))}
        </View>
        <View style={styles.section}>
          <Text style={texts.pageTitle}>谁在为你服务</Text>
          <View style={styles.row}>
            <Image source={picture('qv_plus_service_person')} />
            <Text style={[texts.sectionTitle, styles.grow]}>你身边专属的学业专家</Text>
          </View>
          <Text style={styles.sign}>=</Text>
          {personData.map(({ img, title, text }, place) => (
            <View key={title}>
              {place > 0 && <Icon name="plus" size={16} color={Colors.themeRed} style={styles.plus} />}
              <View style={styles.row}>
                <Image source={picture(img)} />
                <View style={styles.grow}>
                  <Text style={texts.sectionTitle}>{title}</Text>
                  <Text style={texts.note}>{text}</Text>
                </View>
              </View>
            </View>
          ))}
        </View>
        <View style={[styles.section, styles.reasons]}>
          <Text style={texts.pageTitle}>为什么选择我们</Text>
          {reasonData.map(({ title, content }) => (
            <View key={title} style={styles.reason}>
              <Text style={styles.reasonTitle}>{title}</Text>
              {content.map(point => (
                <View key={point.title} style={styles.row}>
                  <Icon name={point.icon} size={20} color={Colors.themeRed} style={styles.icon} />
                  <View style={styles.grow}>
                    <Text style={texts.sectionTitle}>{point.title}</Text>
                    <Text style={texts.note}>{point.text}</Text>
                  </View>
                </View>
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
    </NavigationView>
  );
}

/**
 * A slide's height is 0.48 of the screen's width, so 375 gives 180, and it grows with the screen
 * as its picture does. The plus has a width of 60 with centred text, which puts it in a column at
 * the left rather than in the middle of the page. The icons of the reasons share a width of 28, so
 * the texts beside them begin at the same place whatever the glyph's own width. With grow, a text
 * takes the room left in its row and wraps there instead of running out of it.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 32 },
  slide: { width: screen.width, height: 0.48 * screen.width, justifyContent: 'center', gap: 8, padding: 20 },
  /** Leaves the drawing free. */
  slideTitle: { ...texts.pageTitle, width: '50%', color: '#fff' },
  slideNote: { ...texts.text, width: '50%', color: '#fff' },
  section: { gap: 12, paddingTop: 24, paddingHorizontal: pageEdge },
  need: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: Colors.ground,
  },
  grow: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sign: { fontSize: 32, lineHeight: 36, textAlign: 'center', color: Colors.themeRed },
  plus: { width: 60, marginBottom: 12, textAlign: 'center' },
  reasons: { marginTop: 24, borderTopWidth: StyleSheet.hairlineWidth, borderColor: Colors.separatorGray },
  reason: { gap: 12, marginTop: 8 },
  reasonTitle: { ...texts.sectionTitle, color: Colors.themeRed },
  icon: { width: 28, textAlign: 'center' },
});
