/*
 * Shows one aspect of a high school, picked by `kind`, under a title given by the caller. The
 * whole record is loaded by slug, a function from `areas` turns it into blocks, and `Blocks` draws
 * those that are complete. Noted pupils are a list of people and not texts, so they get a card
 * here instead of an entry in `areas`. A record without a name counts as no school and gives the
 * empty view.
 */
import { StyleSheet, Text, View } from 'react-native';
import { InstituteHeader } from '#/cards/InstituteHeader';
import { useLoad } from '#/core/useLoad';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { type Block, Blocks, leaversOf, lifeOf, teachersOf } from './blocks';
import type { HighSchool } from './HighSchool';
import { getHighSchool } from './queries';

/** The keys are those of callers. */
const areas: Record<string, (school: HighSchool) => Block[]> = {
  // The block from `leaversOf` gets no title here, so its card shows just the labels of its texts.
  // With no fees known, the first block drops out and that card stands alone.
  high_school_zhaosheng: school => [['high_school_enrollment_enrollment', school.fees], ...leaversOf(school)],
  high_school_shizi: teachersOf,
  high_shcool_xiaoyuan: lifeOf,
};

interface Props {
  slug: string;
  /** A key of `areas`, or "high_school_xiaoyou". */
  kind: string;
  title: string;
}

/** One side of a high school, out of its whole record. */
export function SchoolArea({ slug = '', kind, title }: Props) {
  // The same request as on the school's page, by slug alone; `kind` plays no part in loading. A
  // kind that `areas` lacks yields no blocks and no error.
  const school = useLoad(getHighSchool, { slug });
  return (
    <NavigationView title={title} style={sharedStyles.ground} scrollEnabled>
      <Loaded from={school}>
        {found =>
          found.name ? (
            <>
              <InstituteHeader institute={found} style={styles.header} />
              <Blocks blocks={areas[kind]?.(found) ?? []} />
              {kind === 'high_school_xiaoyou' && found.notedPupils.length > 0 && (
                <TitledCard title={I18n.t.high_school_xiaoyou}>
                  {found.notedPupils.map(({ name, description }) => (
                    <View key={name} style={styles.person}>
                      <Text style={styles.name}>{name}</Text>
                      <Text style={styles.description}>{description}</Text>
                    </View>
                  ))}
                </TitledCard>
              )}
            </>
          ) : (
            <EmptyContentView />
          )
        }
      </Loaded>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 10, paddingHorizontal: pageEdge },
  person: { flexDirection: 'row', gap: 10, marginBottom: 12 },
  name: { ...texts.text, flex: 1, fontWeight: 'bold' },
  description: { ...texts.text, width: '66%' },
});
