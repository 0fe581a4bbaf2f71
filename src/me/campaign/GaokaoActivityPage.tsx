import { Image, ScrollView } from 'react-native';
import { screen } from '#/core/screen';
import { countShare } from '#/core/UMShare';
import { type PictureName, picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { invitationTo } from './share';

/** With their proportions, and in words. */
const pictures: [PictureName, number, string][] = [
  ['activity_page_1', 1.225, '大学入学最全指南'],
  ['activity_page_2', 1.035, '了解大学专业，结识学长学姐'],
  ['activity_page_3', 1.153, '新生礼包免费领'],
];

/** Presents the freshmen campaign. */
export const GaokaoActivityPage = () => (
  <NavigationView
    title="新生助力活动"
    right={
      <ShareItem content={{ ...invitationTo(), callback: target => countShare(target, 'freshmen_activity_intro') }} />
    }
  >
    <ScrollView>
      {pictures.map(([name, proportion, words]) => (
        <Image
          key={name}
          accessible
          accessibilityRole="image"
          accessibilityLabel={words}
          source={picture(name)}
          style={{ width: screen.width, height: screen.width / proportion }}
        />
      ))}
    </ScrollView>
  </NavigationView>
);
