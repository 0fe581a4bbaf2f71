/*
 * Lets the user pick up to five tags for a question, from chips or from a search, and hands the
 * picked ones to `onSubmit`. The state `chosen` and the loaded suggestions are merged into `tags`
 * on each render, and the selection, the count and the limit are derived from that list. Picking a
 * chip or a search result writes back to `chosen`. The results take the place of the chips while
 * there is a query and room for another tag.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { Tag } from '#/data/community/Tag';
import { searchQATags, searchTag } from '#/data/community/tags';
import { I18n } from '#/i18n/I18n';
import { LeftItem, RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { useLeaveGuard } from '#/widgets/frame/useLeaveGuard';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { SearchTextInput } from '#/widgets/search/SearchTextInput';
import { type QuestionTag, TagItemView } from './TagItemView';

const { goBack } = NavigationService;

const LIMIT = 5;

/** Those that can be shown and sent. */
const named = (tags: Tag[]) => tags.filter(({ name, word }) => name && word);

interface Props {
  /** Those chosen so far. */
  tags?: QuestionTag[];
  /** Tags that suit it are suggested. */
  questionTitle?: string;
  onSubmit: (tags: QuestionTag[]) => void;
}

/** Chooses the tags of a new question. */
export const SelectQuestionTags = observer(({ tags: given = [], questionTitle, onSubmit }: Props) => {
  const { t } = I18n;
  const [chosen, setChosen] = useState(given);
  const [q, setQ] = useState('');
  // An empty title is passed as null, just like a missing one.
  const suggested = useLoad(searchQATags, questionTitle || null);
  const leave = useLeaveGuard(true);
  usePageView('qa_tag_new');

  // Suggestions join as unselected chips. Until they have loaded, the chips are those of `chosen`
  // alone.
  const others = named(suggested.value ?? []).map(({ word, name }) => ({ word, title: name, selected: false }));
  const all = [...chosen, ...others];
  // The first entry of a word wins and `chosen` stands in front, so a suggestion can't undo a
  // selection: with 一 chosen and 一 and 四 suggested, 一 stays selected and 四 follows unselected.
  const tags = all.filter(({ word }, at) => all.findIndex(tag => tag.word === word) === at);
  const selected = tags.filter(tag => tag.selected);
  const isFull = selected.length >= LIMIT;

  function select(word: string, on = true) {
    // Deselecting has to work at the limit too, or no tag could be swapped once five are selected.
    // The whole merged list is stored, so the chips keep their places and a deselected one stays
    // on offer.
    if (!on || !isFull) setChosen(tags.map(tag => (tag.word === word ? { ...tag, selected: on } : tag)));
  }
  function add({ word, name }: Tag) {
    // Without a query the chips come back, and the pick shows among them.
    setQ('');
    // A word that has a chip is selected where it stands; a new one goes to the front. With 一, 二,
    // 三 chosen and 四 suggested, picking 四 gives 一二三四, and 五 after that gives 五一二三四.
    if (tags.some(tag => tag.word === word)) select(word);
    else if (!isFull) setChosen([{ word, title: name, selected: true }, ...chosen]);
  }
  function submit() {
    onSubmit(selected);
    // Goes through the guard's own function, so that finishing doesn't raise the question that
    // going back does.
    leave(goBack);
  }

  return (
    <NavigationView
      title={`${given.length === LIMIT ? t.alter_tags : t.topic}（${selected.length}/${LIMIT}）`}
      left={<LeftItem titleContent={{ title: t.quit }} handler={goBack} />}
      right={<RightItem titleContent={{ title: t.done }} handler={submit} />}
    >
      {!isFull && (
        <View style={styles.search}>
          <Icon name="search" size={16} color={Colors.text_lv3} />
          <SearchTextInput
            wait={500}
            withBlanks
            placeholder={t.search_tags}
            onInputChange={setQ}
            style={styles.input}
          />
        </View>
      )}
      {q && !isFull ? (
        <BaseFlatList
          request={searchTag}
          keyExtractor={({ word }) => word}
          variables={{ q }}
          rows={named}
          more={found => found.length === 20 || undefined}
          renderItem={({ item }) => (
            <QvTouchableOpacity accessibilityRole="button" onPress={() => add(item)} style={styles.row}>
              <Text style={styles.name}>{item.name}</Text>
            </QvTouchableOpacity>
          )}
        />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.chips}>
          <Text style={styles.hint}>{t.ask_accurate_tags_will_contribute_to_more_views_and_answers}</Text>
          {tags.map(({ word, ...tag }) => (
            <TagItemView key={word} {...tag} onSelect={() => select(word, !tag.selected)} />
          ))}
          {suggested.result.status === 'error' && <RetryLine onPress={suggested.refresh} />}
        </ScrollView>
      )}
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  search: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: pageEdge,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  input: { fontSize: 16 },
  row: { padding: pageEdge },
  name: { ...texts.rowTitle, color: Colors.text_lv2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: pageEdge },
  hint: { ...texts.text, width: '100%', color: Colors.text_lv3 },
});
