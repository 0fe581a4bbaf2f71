import { Image, ScrollView } from 'react-native';
import { screen } from '#/core/screen';
import { settings } from '#/core/settings';
import { countShare } from '#/core/UMShare';
import { type PictureName, picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { INVITATION, invitation } from './share';

/** With their proportions. */
const pictures: [PictureName, number][] = [
  ['activity_page_1', 1.225],
  ['activity_page_2', 1.035],
  ['activity_page_3', 1.153],
];

/** Presents the freshmen campaign. */
export const GaokaoActivityPage = () => (
  <NavigationView
    title="新生助力活动"
    right={
      <ShareItem
        content={{
          ...invitation,
          link: settings.siteHost + INVITATION,
          callback: target => countShare(target, 'freshmen_activity_intro'),
        }}
      />
    }
  >
    <ScrollView>
      {pictures.map(([name, proportion]) => (
        <Image
          key={name}
          accessible
          accessibilityRole="image"
          accessibilityLabel={invitation.text}
          source={picture(name)}
          style={{ width: screen.width, height: screen.width / proportion }}
        />
      ))}
    </ScrollView>
  </NavigationView>
);
