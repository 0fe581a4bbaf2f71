/*
 * Lays out people in rows of four round pictures with names, each leading to that person's page.
 * The folding list gets whole rows, not single people, so what it shows or hides is always a
 * multiple of a row.
 */
import type { ComponentProps } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { alumnusPictureUrl } from '#/core/siteAddresses';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { imageSource } from '#/widgets/pictures/imageSource';

interface Props extends Pick<ComponentProps<typeof FoldableList>, 'link'> {
  /** Of the institute. */
  slug: string;
  /**
   * The first id of each four is also the key of its row, so ids must be unique.
   */
  people: { id: string; name: string; profile: string }[];
  /** All show at once. */
  isWhole?: boolean;
}

/**
 * Starts a slice at every index divisible by four and skips the others. Ten people give slices at
 * 0, 4 and 8, so rows of four, four and two; an empty list gives no rows.
 */
const inFours = <T,>(all: T[]) => all.flatMap((_, index) => (index % 4 ? [] : [all.slice(index, index + 4)]));

/** Notable people who studied at an institute: four of them, and the others on demand. */
export const AlumniGrid = ({ slug, people, link = true, isWhole }: Props) => (
  <FoldableList
    link={link}
    startIndex={isWhole ? undefined : 1}
    contents={inFours(people).map(four => (
      <View key={four[0]!.id} style={styles.row}>
        {four.map(({ id, name, profile }) => (
          <QvTouchableOpacity
            key={id}
            style={styles.person}
            onPress={() =>
              NavigationService.navigate({ routeName: 'institute_in_jianjie_person', params: { id, slug } })
            }
          >
            <Image source={imageSource(alumnusPictureUrl(profile))} style={styles.picture} />
            <Text style={styles.name}>{name}</Text>
          </QvTouchableOpacity>
        ))}
      </View>
    ))}
  />
);

/**
 * Four times 25% fills a row. In a shorter last row the people keep that width and stand at the
 * left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 12 },
  person: { width: '25%', alignItems: 'center', gap: 6 },
  picture: { width: 50, height: 50, borderRadius: 25 },
  name: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },
});
