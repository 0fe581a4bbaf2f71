/*
 * Confirms a sent review and offers to read it or to go back. Leaving calls `onOk` through the
 * way-out hook, whichever control closed the page. Opening the review instead raises a flag that
 * silences this call and passes `onOk` to the details page, so the duty to report is handed over
 * and not doubled.
 */
import { useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useFirstView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { FormButton } from '#/widgets/buttons/FormButton';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { reviewView, useWayOut } from './ways';

interface Props {
  /** The new review's id. */
  dp_id: string;
  /** Of the school. */
  slug: string;
  scene?: string;
  /** The user comes back to where the review was begun. */
  onOk?: () => void;
}

/** Thanks for a review, in the place of its form. */
export function ReviewSent({ dp_id, slug, scene, onOk }: Props) {
  const { key } = useRoute();
  /** The review's own page has taken over: it tells when the user comes back. */
  const isHandedOn = useRef(false);
  // The flag is a ref because this callback must see its value at the moment of leaving, without
  // waiting for a render.
  useWayOut(() => isHandedOn.current || onOk?.());
  // A string pattern replaces the first match alone: a name `a_institute_in_b` is reported as
  // `a_institute_b_finish`.
  useFirstView(`${reviewView(scene, slug).replace('institute_in', 'institute')}_finish`);

  const leave = () => NavigationService.close(key);
  function read() {
    // This has to come before the replacement, which takes this page away and would otherwise
    // count as the user's return.
    isHandedOn.current = true;
    const params = { dianpingID: dp_id, isFocus: false, onGoBack: onOk };
    NavigationService.replace({ routeName: 'dianping_details', params }, 'main', key);
  }
  // The page has no back item on the left. The item on the right and the outlined button both just
  // close it.
  return (
    <NavigationView
      title="评价成功"
      left={null}
      right={<RightItem titleContent={{ title: '完成' }} tintColor={Colors.themeBlue} handler={leave} />}
    >
      <View style={styles.page}>
        <Image source={picture('dianping_success')} style={styles.picture} />
        <Text style={styles.thanks}>{I18n.t.dianping_thank_comments}</Text>
        <FormButton title={I18n.t.dianping_read_my_comment} onPress={read} />
        <FormButton title={I18n.t.dianping_more_comments} onPress={leave} isOutlined />
      </View>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 30, paddingTop: 60, alignItems: 'center' },
  picture: { width: 80, height: 80 },
  thanks: { ...texts.pageTitle, marginTop: 20 },
});
