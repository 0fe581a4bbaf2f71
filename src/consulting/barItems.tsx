import { Image } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { ShareItem } from '#/widgets/frame/ShareItem';

/** Leads to what users ask about the service; pupils have questions of their own. */
export const QuestionsItem = ({ isHighSchool }: { isHighSchool?: boolean }) => (
  <RightItem
    titleContent={{ title: '常见问题' }}
    titleELement={<Image source={picture('qv_plus_question')} />}
    handler={() => NavigationService.navigate({ routeName: 'common_problem', params: { isHighSchool } })}
  />
);

/** The same on all pages of the older home. */
export const ServiceItems = () => (
  <>
    <QuestionsItem />
    <ShareItem
      icon="share-square-o"
      content={{ title: 'QvPlus', link: `${settings.siteHost}plus-cn/`, thumbImageUrl: 'QvLogo' }}
    />
  </>
);
