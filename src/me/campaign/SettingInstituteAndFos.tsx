/*
 * Shows a form with the user's school and major, filled from the account's tag, and writes them
 * back on submit. The school comes from a search modal and the major from a bottom sheet; both
 * only change the form's values, and the account is touched when the form is submitted. The submit
 * saves if a key differs, then hands the route's key to `callBack`. The campaign mode switches the
 * texts and names to Chinese, limits the search to Chinese universities and makes both fields
 * required.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { SearchListModal, schools } from '#/cards/SearchListModal';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { fosCategoryKeys, getCategories } from '#/data/content/fos/majors';
import { I18n, type Messages } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { LinkField } from '#/widgets/form/LinkField';
import { required, useForm } from '#/widgets/form/useForm';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { OptionColumn } from '#/widgets/pickers/OptionColumn';
import type { OptionRecord } from '#/widgets/pickers/options';

interface Props {
  /** "activity": for the freshmen campaign, which is in Chinese and needs both. */
  from: 'userCenter' | 'activity';
  submitBtnText: string;
  /** The account has them now: closes the form, the screen with this key. */
  callBack: (key: string) => void;
}

/**
 * Submitting compares the key alone, so the same key under a name in another language counts as no
 * change.
 */
interface Chosen {
  key: string;
  name: string;
}

interface Major extends OptionRecord {
  /** In the user's language; a category has none. */
  name?: string;
}

/** The school and the major that stand in the user's account. */
export function SettingInstituteAndFos({ from, submitBtnText, callBack }: Props) {
  const appState = useAppState();
  const { key } = useRoute();
  // `accountInfo` must be there whenever the form renders; without it this line throws.
  const { account } = appState.accountInfo!;
  const { tag, tagDegree } = account;
  const isCampaign = from === 'activity';
  const isPupil = account.orientation_degree === 'high_school';
  // The campaign takes its texts from `tcn` whatever language the user has set, so they match the
  // Chinese names chosen below.
  const t = isCampaign ? I18n.tcn : I18n.t;
  usePageView(
    isCampaign ? 'freshmen_activity_institute_and_fos' : isPupil ? 'my_highschool_and_fos' : 'my_institute_and_fos',
  );

  // A tag without a slug or major key gives undefined, not an object with an empty key, so that
  // the field starts out empty. Outside the campaign there are no rules, and either field may be
  // submitted empty.
  const form = useForm(
    {
      school: tag?.institute_slug
        ? { key: tag.institute_slug, name: isCampaign ? tag.institute.cnName : tag.institute.name }
        : (undefined as Chosen | undefined),
      major: tag?.field_of_study_key
        ? { key: tag.field_of_study_key, name: tag.field_of_study[isCampaign ? 'cnName' : 'localizedName'] }
        : (undefined as Chosen | undefined),
    },
    isCampaign ? { school: [required('请输入你被录取的大学')], major: [required('请输入你被录取的专业')] } : {},
    async ({ school, major }) => {
      // A missing key counts as '' on both sides, so null in the account and undefined in the form
      // are equal. With no school before or after and a major going from 'a' to 'b', the first
      // test is false, the second true, and the form saves.
      if (
        (school?.key ?? '') !== (tag?.institute_slug ?? '') ||
        (major?.key ?? '') !== (tag?.field_of_study_key ?? '')
      ) {
        const { stage = '' } = appState.userState;
        // Both values are sent even if one has changed. The degree already in the account comes
        // first; without it the user's stage stands in, where 'postgraduate' becomes
        // 'undergraduate' and a missing stage ''.
        await appState.setSchool(tagDegree || (stage === 'postgraduate' ? 'undergraduate' : stage), school, major);
      }
      // Also reached when nothing had to be saved. It must follow the awaited save, since the
      // campaign's caller reads the tag from the account at once; if the save fails, this line is
      // skipped.
      callBack(key);
    },
  );

  // Serves as the field's label and as the search modal's title. It follows the same `isPupil`
  // that picks the kind of institute to search, so the words and the results agree.
  const schoolLabel = isPupil ? t.profile_set_Your_high_school_name_is : t.profile_set_Your_university_name_is;
  const schoolHint = isPupil
    ? t.profile_set_Enter_and_choose_your_high_school
    : t.profile_set_Enter_and_choose_your_university;
  const title = isPupil
    ? t.profile_set_Your_school_name_and_the_major_you_are_most_interested_in
    : t.profile_set_Your_university_and_major;
  // Concerns the major's sheet only; the search modal for the school is opened through the `open`
  // that it passes to its content.
  const [isPicking, setPicking] = useState(false);
  return (
    <NavigationView title={t.profile_set_university_and_major}>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <Text style={texts.figure}>{isCampaign ? '输入你的学校和专业' : title}</Text>
        {isCampaign && <Text style={styles.aim}>为你提供本校指南、专业信息、校园交流</Text>}
        <SearchListModal
          request={schools(
            { institute_kind: isPupil ? 'high_school' : 'institute', country: isCampaign ? 'cn' : undefined },
            school => (isCampaign ? school.cnName : school.name),
          )}
          modalTitle={schoolLabel}
          modalInputPlaceholder={schoolHint}
          renderContent={open => (
            <LinkField
              label={schoolLabel}
              isRequired={isCampaign}
              placeholder={schoolHint}
              onPress={open}
              {...form.field('school')}
            />
          )}
          renderEmpty={() => <EmptyContentView text={t.no_search_results} />}
          onChange={school => form.set({ school })}
        />
        <LinkField
          label={isPupil ? t.profile_set_The_major_you_are_most_interested_in : t.profile_set_Your_major_is}
          isRequired={isCampaign}
          placeholder={t.profile_set_Enter_and_choose_your_major}
          onPress={() => setPicking(true)}
          {...form.field('major')}
        />
        <FormButton title={submitBtnText} onPress={form.submit} />
      </ScrollView>
      <BottomSheet
        visible={isPicking}
        title={t.profile_set_Enter_and_choose_your_major}
        onClose={() => setPicking(false)}
      >
        <MajorColumn
          t={t}
          chosen={form.values.major?.key}
          onChoose={({ key, title, name = title }) => {
            // This `key` is the major's and hides the route's key of the same name. An option
            // without a name falls back on its title; for a major the title is the Chinese name,
            // which the campaign keeps in every case.
            form.set({ major: { key, name: isCampaign ? title : name } });
            // The sheet is visible as long as `isPicking` is true, so a choice has to close it
            // here.
            setPicking(false);
          }}
        />
      </BottomSheet>
      <LoadingOverlay visible={form.busy} />
    </NavigationView>
  );
}

/**
 * `t` is handed down so that the category titles follow the campaign's language too. `chosen` is a
 * major's key, and `onChoose` gets the whole option, with both title and name to pick from.
 */
interface PickerProps {
  t: Messages;
  chosen?: string;
  onChoose: (major: Major) => void;
}

/** The majors of each category, which have their Chinese names in every language. */
const MajorColumn = ({ t, chosen, onChoose }: PickerProps) => (
  <Loaded from={useLoad(getCategories)}>
    {categories => (
      <OptionColumn<Major>
        options={fosCategoryKeys.map(key => ({
          key,
          title: t[`fos_category_${key}`],
          noTouchable: !categories[key].length,
          next: categories[key].map(major => ({ key: major.key, title: major.cnName, name: major.name })),
        }))}
        chosen={chosen}
        height={280}
        onChoose={onChoose}
      />
    )}
  </Loaded>
);

const styles = StyleSheet.create({
  page: { padding: pageEdge },
  aim: { ...texts.text, marginTop: 8, color: Colors.text_lv2 },
});
