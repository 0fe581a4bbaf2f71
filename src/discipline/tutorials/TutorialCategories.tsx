/*
 * Loads the guides through `getTutorials` and shows them as one foldable section per category,
 * either bare or inside a titled screen. The loaded object gives the categories in their own order
 * and filters the guides by category key, so a guide whose key matches no category does not
 * appear. Pressing a row navigates to the `tutorial` route with the guide's id and title, which
 * gives that page a title before its own load has ended.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import type { Tutorial, TutorialCategory } from '#/data/content/cases/Tutorial';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { PageView } from '#/widgets/frame/TabbedPage';
import { EndeavorEmptyView } from '#/widgets/lists/emptyViews';
import { FoldableSectionHeader } from '#/widgets/lists/FoldableSectionHeader';
import { Row } from '#/widgets/lists/Row';
import { imageSource } from '#/widgets/pictures/imageSource';
import { getTutorials } from './queries';

/** Guides to studying abroad. Of their categories the first one is open. */
export const TutorialCategories = () => (
  <Loaded from={useLoad(getTutorials)} missing={EndeavorEmptyView()}>
    {all => (
      <ScrollView contentInsetAdjustmentBehavior="automatic" style={styles.page}>
        {/* Counts once there is something to read. */}
        <PageView label="lxtutorial_list" />
        {all.categories.map((category, index) => (
          <Category key={category.key} category={category} tutorials={all.of(category)} isOpen={index === 0} />
        ))}
      </ScrollView>
    )}
  </Loaded>
);

/** The same on a screen of its own. */
export const TutorialList = () => (
  <NavigationView title={I18n.t.tutorial_home_grid_tutorial}>
    <TutorialCategories />
  </NavigationView>
);

interface Props {
  category: TutorialCategory;
  tutorials: Tutorial[];
  /**
   * True for the category at index 0; the header takes it inverted, as `isFolded`.
   */
  isOpen: boolean;
}

/**
 * A row without an id uses its name as key, and pressing it does nothing, because the handler
 * stops at the empty id. Separators stand between rows: of three guides, those at index 0 and 1
 * have one and the last has none.
 */
function Category({ category: { title, description }, tutorials, isOpen }: Props) {
  // The first guide lends its picture to the whole category. A category without guides gives
  // undefined here, and the check before `Image` then leaves the picture out.
  const image = tutorials[0]?.imageUrl;
  return (
    <View style={styles.category}>
      <FoldableSectionHeader
        isFolded={!isOpen}
        withSeparator={false}
        iconColor={Colors.text_lv3}
        leftContent={
          <View style={styles.header}>
            <Text style={texts.sectionTitle}>{title}</Text>
            {description !== '' && <Text style={texts.note}>{description}</Text>}
          </View>
        }
      >
        <View style={styles.tutorials}>
          {!!image && <Image source={imageSource(image)} style={styles.image} />}
          {tutorials.map(({ id: tutorialId, title: name }, index) => (
            <Row
              key={tutorialId || name}
              title={name}
              separator={index < tutorials.length - 1}
              onPress={() =>
                tutorialId && NavigationService.navigate({ routeName: 'tutorial', params: { tutorialId, title: name } })
              }
            />
          ))}
        </View>
      </FoldableSectionHeader>
    </View>
  );
}

/**
 * The negative margin of `tutorials` cancels the padding of `category`, so rows and picture run
 * the full width while the header stays indented. Change both together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  category: { paddingHorizontal: pageEdge, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  header: { flex: 1, justifyContent: 'center', gap: 4, minHeight: 70, paddingVertical: 10, marginRight: 12 },
  tutorials: { marginHorizontal: -pageEdge },
  image: { width: '100%', height: 140 },
});
