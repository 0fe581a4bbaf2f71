/*
 * Takes a picture from either source along one path: `pick` looks up the source's permission,
 * error code and hint, obtains the permission and calls the native picker. A cancel and a failure
 * of that call both come out as null, so callers can't tell them apart.
 */
import { Alert, NativeModules } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { withPermission } from './permissions';
import { isIOS } from './platform';

interface Options {
  mediaType: 'photo';
  width?: number;
  height?: number;
  cropping?: boolean;
  cropperCircleOverlay?: boolean;
  cropperCancelText?: string;
  cropperChooseText?: string;
}

export interface PickedImage {
  path: string;
  width: number;
  height: number;
}

/**
 * The keys double as the names of the native methods that `pick` calls, so renaming one breaks
 * that call.
 */
const sources = {
  openPicker: {
    permission: 'storage',
    missing: 'E_PERMISSION_MISSING',
    // A function, so the text is read when the alert opens and not when the module loads.
    hint: () => I18n.t.permission_album_msg_ios,
  },
  openCamera: {
    permission: 'camera',
    missing: 'E_PICKER_NO_CAMERA_PERMISSION',
    hint: () => I18n.t.permission_camera_msg_ios,
  },
} as const;

async function pick(source: keyof typeof sources, options: Options): Promise<PickedImage | null> {
  const { permission, missing, hint } = sources[source];
  if (!(await withPermission(permission, { explain: true }))) return null;
  try {
    const picked: PickedImage | PickedImage[] = await NativeModules.ImageCropPicker[source](options);
    // A list of pictures counts as none.
    return Array.isArray(picked) ? null : picked;
  } catch (error) {
    if (isIOS && (error as { code?: string }).code === missing) Alert.alert('', hint());
    return null;
  }
}

/**
 * One picture from the album or the camera, or null when the user took none. The picker itself explains and asks for the
 * permissions.
 */
export const ImagePicker = {
  openPicker: (options: Options) => pick('openPicker', options),
  openCamera: (options: Options) => pick('openCamera', options),
};
