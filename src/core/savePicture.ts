import { Alert, NativeModules } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { I18n } from '#/i18n/I18n';
import { files } from './files';
import { openAppSettings } from './permissions';
import { isIOS } from './platform';

const fileOf = (address: string) => decodeURI(address.replace(/^file:\/\//, ''));

/** Puts a picture, a file or an address of the web, into the phone's album. Rejects when it doesn't get there. */
export async function savePicture(address: string) {
  const isRemote = /^https?:/i.test(address);
  const copy = `album-${Date.now()}.jpg`;
  if (isRemote) await files.download(address, copy);
  const file = isRemote ? files.address(copy) : address;
  try {
    if (isIOS) await NativeModules.QvCameraRollManager.saveToCameraRoll(file, 'photo');
    else {
      const [name = copy, ending = 'jpg'] = /[^/]+\.(\w+)$/.exec(fileOf(file)) ?? [];
      const mimeType = `image/${ending === 'jpg' ? 'jpeg' : ending}`;
      const saved = await BlobUtil.MediaCollection.copyToMediaStore(
        { name, parentFolder: '', mimeType },
        'Image',
        fileOf(file),
      );
      // Before Android 10 it is a mere file, of which the album doesn't know.
      if (saved.startsWith('file:')) await BlobUtil.fs.scanFile([{ path: fileOf(saved), mime: mimeType }]);
    }
  } finally {
    if (isRemote) await files.remove(copy).catch(() => {});
  }
}

/** Says that the album is closed to the app, and offers to open it. */
export const offerAlbumSettings = () =>
  Alert.alert(I18n.t.c2c_save_picture_err, undefined, [
    { text: I18n.t.GPS_setting_yes, onPress: openAppSettings },
    { text: I18n.t.GPS_setting_no, style: 'cancel' },
  ]);
