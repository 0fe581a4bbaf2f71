/*
 * Draws the top of the institute's page: the cover with a fallback picture, and below it a white
 * card with logo, name, two short facts and the follow button. The follow state comes in from the
 * page, so the button here and the page's other follow controls act on one object.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentRef, RefObject } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Institute } from '#/data/content/institute/Institute';
import { type PictureName, picture } from '#/images/picture';
import { sponsorOf } from '#/institute/facts';
import { useInstitutePage } from '#/institute/page';
import type { InstituteFollow } from '#/institute/useInstituteFollow';
import { FollowButton } from '#/widgets/buttons/buttons';
import { texts } from '#/widgets/frame/sharedStyles';
import { imageSource } from '#/widgets/pictures/imageSource';

/**
 * The page passes this same height to its collapsing frame, so the picture and the frame change
 * together.
 */
export const coverHeight = 172;

interface Props {
  institute: Institute;
  follow: InstituteFollow;
  /**
   * Created by the page, filled here and measured by the follow guide.
   */
  followButton: RefObject<ComponentRef<typeof View> | null>;
}

/** The institute's cover picture, and a card with its name and the follow button. */
export const Header = observer(({ institute, follow, followButton }: Props) => {
  const { kind } = useInstitutePage();
  // The second fact differs by location: the institute's type for Chinese ones, the sponsor for
  // the rest.
  const type = kind.location === 'chinese' ? institute.china.type : sponsorOf(institute);
  // The ref sits on a plain View around the button, and collapsable={false} keeps Android from
  // flattening that View away, which would leave nothing to measure.
  return (
    <View>
      <Image source={imageSource(institute.coverUrl || 'institute_cover')} style={styles.cover} />
      <View style={styles.card}>
        <View style={styles.disc}>
          <Image source={imageSource(institute.logoUrl)} style={styles.logo} />
        </View>
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={1}>
            {institute.name}
          </Text>
          <View style={styles.facts}>
            <Fact icon="institute_v2_home_location_on" text={institute.regionAndState.join('/')} />
            <Fact icon="institute_v2_home_xuexiao" text={type} />
          </View>
        </View>
        <View ref={followButton} collapsable={false} style={follow.on && { opacity: 0.4 }}>
          <FollowButton followed={follow.on} loading={follow.busy} onPress={follow.press} />
        </View>
      </View>
    </View>
  );
});

/**
 * An empty text drops the icon too, so a lone pin is not left behind when region and state are
 * unknown.
 */
const Fact = ({ icon, text }: { icon: PictureName; text: string }) =>
  text ? (
    <>
      <Image source={picture(icon)} style={styles.icon} />
      <Text style={styles.fact} numberOfLines={1}>
        {text}
      </Text>
    </>
  ) : null;

/**
 * The disc is lifted by 25, half the logo's height of 50, so it straddles the edge of the cover.
 * Being absolute it takes no room in the row; its lower half ends at 25, and the top padding of 29
 * keeps the names 4 below it.
 */
const styles = StyleSheet.create({
  cover: { width: '100%', height: coverHeight, backgroundColor: '#6d8299' },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: 29,
    paddingBottom: 20,
    paddingHorizontal: 20,
    backgroundColor: '#fff',
  },
  disc: { position: 'absolute', top: -25, left: 20, borderRadius: 25, backgroundColor: '#fff' },
  logo: { width: 50, height: 50, borderRadius: 25 },
  names: { flex: 1, marginRight: 12, gap: 6 },
  name: { ...texts.pageTitle, fontWeight: 'normal' },
  facts: { flexDirection: 'row', alignItems: 'center', minHeight: 15 },
  icon: { width: 13, height: 13, marginRight: 3 },
  fact: { ...texts.note, flexShrink: 1, marginRight: 10 },
});
