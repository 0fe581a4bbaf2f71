/*
 * Lists the opportunities of one kind, with a strip of featured slides as the list's header.
 * `HomeOpportunity` passes the kind on to the list, while `Featured` loads its slides by the
 * user's scene alone. `openToolbox` goes through to the link beside the strip's title.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { SlideStrip } from '#/cards/SlideStrip';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { onPressSlide } from '#/data/configuration/onPressSlide';
import { getBanner } from '#/data/configuration/queries';
import { I18n } from '#/i18n/I18n';
import { OpportunityNavList } from '#/opportunity/list/OpportunityNavList';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

/** Lectures or research internships, under what is featured among them. */
export const HomeOpportunity = ({ kind, openToolbox }: { kind: string; openToolbox: () => void }) => (
  <OpportunityNavList
    opportunityKindKey={kind}
    needNav={false}
    pullToRefresh
    ListHeaderComponent={<Featured openToolbox={openToolbox} />}
    // The usual picture would push its words out of sight.
    ListEmptyComponent={<Text style={styles.none}>{I18n.t.opportunity_v2_no_opportunity}</Text>}
  />
);

/** The list below does without it: nothing shows until there is something to show. */
const Featured = observer(({ openToolbox }: { openToolbox: () => void }) => {
  const appState = useAppState();
  // The scene is read inside an observer, so a change of it renders this again with the new
  // scenario. The kind of the list isn't part of the request: lectures and research internships
  // ask for the same slides.
  const banners = useLoad(getBanner, { scenario: appState.userState.scene, kind: 'opportunity_items' });
  // Covers a missing value and an empty list alike, so the title and the link never stand above an
  // empty strip.
  if (!banners.value?.length) return null;
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Text style={styles.title}>{I18n.t.opportunity_v2_featured}</Text>
        <QvTouchableOpacity accessibilityRole="link" hitSlop={12} style={styles.more} onPress={openToolbox}>
          <Text style={styles.moreText}>{I18n.t.opportunity_v2_more}</Text>
          <Icon name="angle-right" size={14} color={Colors.text_lv2} />
        </QvTouchableOpacity>
      </View>
      <SlideStrip slides={banners.value} gap={12} onPress={slide => onPressSlide(slide, appState)} />
    </View>
  );
});

/**
 * `none` replaces the list's own empty view, and its padding keeps the words clear of the header
 * above.
 */
const styles = StyleSheet.create({
  none: { ...texts.rowTitle, padding: 40, textAlign: 'center' },
  block: { marginBottom: 8, paddingVertical: 12, gap: 12, backgroundColor: '#fff' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 12 },
  title: texts.sectionTitle,
  more: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  moreText: { ...texts.note, color: Colors.text_lv2 },
});
