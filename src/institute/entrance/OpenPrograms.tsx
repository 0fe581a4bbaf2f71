/*
 * Lists the programmes loaded for the slug of the surrounding institute page, each with its year,
 * its term and a star that bookmarks it. The rows share one load: a bookmark that goes through
 * calls the refresh of that load, so the whole list is fetched again and not just the pressed row.
 * Null is passed as the waiting view and an empty list gives no section, so the page around it
 * needs no condition of its own.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { bookmark } from '#/data/community/bookmarks';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { useInstitutePage } from '#/institute/page';
import { Loaded } from '#/widgets/frame/Loaded';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { Section } from '#/widgets/lists/Section';
import { getOpenPrograms } from './queries';

/**
 * A term without an entry gives undefined, which React renders as nothing: 2020 with fall reads
 * 2020秋季, 2020 with another term just 2020.
 */
const terms: Record<string, string | undefined> = { fall: '秋季', spring: '春季' };

/** The undergraduate programmes that take applications; nothing where there are none. */
export function OpenPrograms() {
  const { slug } = useInstitutePage();
  const programs = useLoad(getOpenPrograms, { slug });
  return (
    <Loaded from={programs} waiting={null}>
      {all =>
        all.length > 0 && (
          <Section title={I18n.t.institute_v2_Undergraduate_Program}>
            {all.map(program => (
              <Row key={program.docId} program={program} refresh={programs.refresh} />
            ))}
          </Section>
        )
      }
    </Loaded>
  );
}

interface Props {
  program: Program;
  /** Loads the list again: whoever has logged in for a bookmark may have others. */
  refresh: () => void;
}

const Row = observer(({ program: { docId, name, year, term, bookmarked_2 }, refresh }: Props) => {
  const appState = useAppState();
  const { on, toggle } = useToggle('program', docId, bookmarked_2, wanted => bookmark('program', docId, wanted));
  // Reloads after a truthy result of toggle alone, so a refusal by the service costs no second
  // request. withAccount gets this function twice, as the action itself and as the one to run
  // after a successful login.
  const press = async () => {
    if (await toggle()) refresh();
  };
  // The star is a touchable inside the row's touchable. React Native gives a press to the
  // innermost one, so bookmarking doesn't open the programme as well.
  return (
    <QvTouchableOpacity style={styles.program} onPress={() => InstituteRoute.program(docId)}>
      <Text style={styles.name}>{name}</Text>
      <View style={styles.details}>
        <Text style={styles.text}>
          {year || ''}
          {terms[term]}
        </Text>
        <TouchableOpacity
          style={styles.bookmark}
          hitSlop={10}
          onPress={() => withAccount(appState, press, { onSuccessful: press })}
          accessibilityRole="button"
        >
          <Icon name={on ? 'star' : 'star-o'} size={14} color={amber} />
          <Text style={styles.text}>{on ? '已收藏' : '收藏项目'}</Text>
        </TouchableOpacity>
      </View>
    </QvTouchableOpacity>
  );
});

const amber = '#F5A623';

const styles = StyleSheet.create({
  program: { paddingBottom: 12, marginBottom: 12, gap: 6, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  name: texts.text,
  details: { flexDirection: 'row', justifyContent: 'space-between' },
  text: texts.note,
  bookmark: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
