/*
 * Lists volunteers or their experiences, narrowed by words, home province and the university's
 * province. The filters start with what the route asks for, so the list can be requested before
 * the provinces are known; once these arrive, they replace the options and the choice is kept.
 * Words, chosen keys and kind together form the variables of the search. Each result becomes a
 * card that opens the detail page of the same kind.
 */
import { runInAction } from 'mobx';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { ofCards } from '#/widgets/lists/BaseFlatList';
import { FilteredList } from '#/widgets/lists/FilteredList';
import { OptionGroupClass } from '#/widgets/pickers/options';
import { SearchTextInput } from '#/widgets/search/SearchTextInput';
import { counts, ExperienceCard, NoInfoCard, PersonCard } from '../cards';
import { CloseItems, ProgrammeItems } from '../entry';
import { provinces } from '../fields';
import type { VolunteerProfile } from '../models';
import { type LibraryKind, searchLibrary } from '../queries';

/**
 * The empty key means no restriction; the menu then shows the filter's own name instead of '不限'.
 */
const anywhere = { key: '', title: '不限' };

/**
 * Makes a filter that works before the provinces are loaded. With the key 'x' it offers '不限' and
 * an option whose title is also 'x', already selected; without a key it offers and selects only
 * '不限'.
 */
function placeFilter(key = '') {
  const group = new OptionGroupClass([anywhere, ...(key ? [{ key, title: key }] : [])]);
  group.setSelectedByLastKey(key);
  return group;
}

const open = (kind: LibraryKind, id: string) =>
  NavigationService.navigate({
    routeName: kind === 'experience' ? 'c2c_gk_experience_detail' : 'c2c_gk_volunteer_detail',
    params: { id },
  });

interface Props {
  kind: LibraryKind;
  /** The visit to the programme begins here. */
  setBack?: boolean;
  /** What is asked for at first: home province, province of the university, words. */
  location?: string;
  instituteLocation?: string;
  q?: string;
}

/** Where an examinee picks a volunteer, by the person or by what they tell of their gaokao. */
export function C2CGaokaoLibrary({ kind, location, instituteLocation, q: first = '' }: Props) {
  const isExperience = kind === 'experience';
  const { t } = I18n;
  // The names of the analytics events say 'navigator' where the code says volunteer.
  const word = isExperience ? 'experience' : 'navigator';
  // The input gets the same first words as its default, so the field and the first search agree.
  const [q, setQ] = useState(first);
  // Built once and kept, as the groups hold the user's choices; new ones in each render would
  // throw these away.
  const [filters] = useState(() => ({ home: placeFilter(location), institute: placeFilter(instituteLocation) }));
  const places = useLoad(async () => {
    const options = [anywhere, ...(await provinces())];
    // One action for both groups, so that no observer renders between the new options and the
    // renewed selection.
    runInAction(() => {
      for (const group of Object.values(filters)) {
        // Read before the options are exchanged and selected again afterwards. This keeps a choice
        // made while the provinces were loading, and gives a preset key its proper title.
        const key = group.lastSelectedOption?.key ?? '';
        group.setOptions(options);
        group.setSelectedByLastKey(key);
      }
    });
  });
  usePageView(`gk${word}_list`);

  return (
    <NavigationView
      title={isExperience ? t.c2c_gk_case : t.c2c_gk_volunteer}
      left={<CloseItems />}
      right={<ProgrammeItems current={kind} />}
    >
      <View style={styles.search}>
        <SearchTextInput
          wait={200}
          withBlanks
          defaultValue={first}
          placeholder={t.c2c_gk_library_input}
          onInputChange={setQ}
          style={styles.input}
        />
        <Icon name="search" size={14} color={Colors.text_lv3} />
      </View>
      <FilteredList
        {...ofCards}
        filters={filters}
        menu={{
          // A real choice shows its own title. Otherwise place tells the filters apart: falsy for
          // home, which comes first in the object, and truthy for the institute. Changing the
          // order there would swap the names.
          titleFor: (choice, place) =>
            choice?.key ? choice.title : place ? t.c2c_gk_library_institute_location : t.c2c_gk_library_location,
          onOpen: () => {
            // If the provinces failed to load, opening the menu is the moment they are needed, so
            // they are asked for again.
            if (places.result.status === 'error') places.refresh();
          },
        }}
        onChoose={(filter, title) => {
          // Among volunteers, choosing '不限' for the home province sends
          // 'gknavigator_filter_homeplace_不限'.
          const place = filter === 'home' ? 'homeplace' : 'instplace';
          Analytics.sendGAIEvent('button', 'select', `gk${word}_filter_${place}_${title}`);
        }}
        request={searchLibrary}
        variables={keys => ({
          volunteer_or_experience: kind,
          role: 'volunteer' as const,
          q,
          province_key: keys.home,
          institute_province_key: keys.institute,
        })}
        keyExtractor={({ id }, index) => id || String(index)}
        renderItem={({ item }) => <Row kind={kind} person={item} />}
        ListEmptyComponent={<NoInfoCard text={t.c2c_gk_library_empty} />}
      />
      <ServiceReservationButton
        isGuoNei
        label="需要高考报考相关经验？"
        from={isExperience ? 'pilotCase' : 'pilot'}
        event={isExperience ? 'gkexperience_list' : 'pilot_list'}
      />
    </NavigationView>
  );
}

function Row({ kind, person }: { kind: LibraryKind; person: VolunteerProfile }) {
  const { id, institute, major, high_school, setting, answered } = person;
  // Without an id there is no page to open, so the card gets no handler. The list's keys fall back
  // to the index for the same reason.
  const onPress = id ? () => open(kind, id) : undefined;
  if (kind === 'experience') return <ExperienceCard person={person} onPress={onPress} />;
  return (
    <PersonCard
      person={person}
      facts={[institute, major, high_school]}
      isOpen={setting.is_open ?? false}
      onPress={onPress}
    >
      <Text style={texts.note}>{`${counts(person)} · ${answered} ${I18n.t.c2c_gk_answer_num}`}</Text>
    </PersonCard>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 36,
    marginHorizontal: pageEdge,
    marginVertical: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.text_low,
  },
  input: { fontSize: 14 },
});
