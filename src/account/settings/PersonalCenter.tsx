/*
 * Lets the signed-in user edit their profile in a form filled from the shared app state. Two
 * actions write to the server: one uploads a picked photo, the other checks and posts the typed
 * fields, then tags the institute. Both end by renewing the account in the app state, which other
 * screens read. The save closes the screen only after its requests have gone through, so a failure
 * leaves the typed text in place.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { Refusal } from '#/core/failures';
import { ImagePicker, type PickedImage } from '#/core/ImagePicker';
import { NavigationService } from '#/core/navigation';
import { none } from '#/core/requests';
import { NativeApi } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { setInstituteWithFos } from '#/data/community/profiles';
import { I18n } from '#/i18n/I18n';
import { lengthOf } from '#/widgets/form/useForm';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { Row } from '#/widgets/lists/Row';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { Avatar } from '#/widgets/pictures/Avatar';
import { setAccount } from './requests';

/**
 * `as const` keeps the labels literal, so that `I18n.t[one.label]` below is checked by the
 * compiler.
 */
const genders = [
  { gender: 'male', label: 'boys', icon: 'mars', color: Colors.themeBlue },
  { gender: 'female', label: 'girls', icon: 'venus', color: Colors.themeRed },
] as const;

/** The own profile. A new photo is kept at once, all else by the save button. */
export const PersonalCenter = observer(() => {
  // The assertion on `accountInfo` below needs an account to be loaded, which is why the settings
  // page opens this screen through `withAccount`.
  const appState = useAppState();
  // Names this very screen, so that a save that ends late cannot close another one opened on top
  // meanwhile.
  const { key } = useRoute();
  const { account } = appState.accountInfo!;
  // The fields take the account's values on the first render only: a renewal after a photo upload
  // does not overwrite what has been typed.
  const [name, setName] = useState(account.userName);
  // A gender that is not in the list, such as null, becomes undefined: neither icon is checked,
  // and the save leaves the field out.
  const [gender, setGender] = useState(genders.find(one => one.gender === account.gender)?.gender);
  const [bio, setBio] = useState(account.bio);
  usePageView('my_center');

  // The upload comes first, so that a failed one throws before the account takes the new picture.
  const upload = useAction(async (photo: PickedImage) => {
    await NativeApi.uploadAvatar(photo);
    await appState.renewAccount({ new_photo: photo.path });
  });
  // Nothing covers the screen while the phone's own picker is open.
  async function changePhoto(source: 'openCamera' | 'openPicker') {
    const photo = await ImagePicker[source]({
      mediaType: 'photo',
      width: 800,
      height: 800,
      cropping: true,
      cropperCircleOverlay: true,
      cropperCancelText: I18n.t.cancel,
      cropperChooseText: I18n.t.done,
    });
    // Without a photo there is nothing to upload, and the account stays as it is.
    if (photo) upload.run(photo);
  }

  const save = useAction(async () => {
    // Only a changed name is measured, so a longer one from before does not block saving the other
    // fields.
    if (name !== account.userName && lengthOf(name) > 20) throw new Refusal(I18n.t.profile_nickname_too_long);
    const { major_info, institute, tagDegree } = account;
    // A bio of spaces alone counts as blank, while any other keeps its outer spaces: ' ' becomes
    // '', but ' hi ' stays ' hi '.
    const text = bio.trim() && bio;
    // Empty fields are left out, so a cleared name keeps the old one. The bio is the exception: a
    // blank one is sent if the account had a bio, or it could not be removed. With 'hi' before and
    // ' ' typed, `bio: ''` goes out.
    const { error } = await setAccount({
      ...(gender && { gender }),
      ...(name && { name }),
      ...((text || account.bio) && { bio: text }),
      ...(major_info?.localizedName && { major: major_info.fosKey }),
    });
    // A taken name stops here, before the tag is sent or the account renewed.
    if (error) throw new Refusal(I18n.t.the_name_existed);
    // The tag needs both an institute and a degree; without either, the save goes on to the
    // renewal.
    if (institute?.slug && tagDegree) {
      await setInstituteWithFos({
        degree: tagDegree,
        institute_slug: institute.slug,
        field_of_study_key: major_info?.fosKey,
      }).catch(error => {
        // They are the same as before: a refusal loses nothing.
        if (!(error instanceof Refusal)) none(error);
      });
    }
    // The old fields are spread first so that only the name changes, with the same fallback as in
    // the request when it was cleared.
    const account_user = { ...account.account_user?.dict, name: name || account.userName };
    // Not awaited: the screen closes without waiting for the renewal.
    appState.renewAccount({ account_user, gender, bio: text || '' });
    NavigationService.close(key);
  });

  // When the nickname is cleared, the placeholder shows the current name, which is also the one
  // that a save then keeps.
  return (
    <NavigationView
      title={I18n.t.profile_personal}
      right={<RightItem titleContent={{ title: I18n.t.profile_save }} handler={save.run} />}
      scrollEnabled
    >
      <Row title={I18n.t.profile_photo}>
        <QvTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={I18n.t.profile_photo}
          onPress={() =>
            ActionSheet.choose([
              { text: I18n.t.function_take_photo, run: () => changePhoto('openCamera') },
              { text: I18n.t.function_choose_from_album, run: () => changePhoto('openPicker') },
            ])
          }
        >
          <Avatar completeUrl={account.avatarUrl} style={styles.photo} />
        </QvTouchableOpacity>
      </Row>
      <Row title={I18n.t.profile_nickname}>
        <QvTextInput
          accessibilityLabel={I18n.t.profile_nickname}
          style={styles.input}
          value={name}
          onChangeText={setName}
          placeholder={account.userName}
        />
      </Row>
      <Row title={I18n.t.profile_gender}>
        {genders.map((one, index) => (
          <Fragment key={one.gender}>
            {index > 0 && <View style={styles.line} />}
            <QvTouchableOpacity
              hitSlop={15}
              accessibilityRole="radio"
              accessibilityState={{ checked: gender === one.gender }}
              accessibilityLabel={I18n.t[one.label]}
              onPress={() => setGender(one.gender)}
            >
              <Icon name={one.icon} size={20} color={gender === one.gender ? one.color : Colors.text_lv2} />
            </QvTouchableOpacity>
          </Fragment>
        ))}
      </Row>
      <Row title={I18n.t.profile_autograph}>
        <QvTextInput
          accessibilityLabel={I18n.t.profile_autograph}
          style={styles.input}
          multiline
          scrollEnabled={false}
          value={bio}
          onChangeText={setBio}
        />
      </Row>
      <LoadingOverlay visible={save.busy || upload.busy} />
    </NavigationView>
  );
});

/**
 * The photo's radius is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  photo: { width: 40, height: 40, borderRadius: 20 },
  input: { flex: 1, paddingVertical: 14, textAlign: 'right', fontSize: 16 },
  line: { width: 1, height: 16, marginHorizontal: 16, backgroundColor: Colors.separatorGray },
});
