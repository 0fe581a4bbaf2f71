import { Alert, Linking, NativeModules } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { androidVersion, isAndroid, isIOS } from './platform';
import { storedText } from './stored';

const shell = NativeModules.RNPermissionsAndroid;

export const PERMISSION_CARERA = 'android.permission.CAMERA';
export const PERMISSION_WRITE_EXTERNAL_STORAGE = 'android.permission.WRITE_EXTERNAL_STORAGE';
export const PERMISSION_READ_EXTERNAL_STORAGE = 'android.permission.READ_EXTERNAL_STORAGE';
const storage = [PERMISSION_WRITE_EXTERNAL_STORAGE, PERMISSION_READ_EXTERNAL_STORAGE];

export const refusedForGood = (error: unknown) => (error as { code?: string } | null)?.code === 'E_PERMISSION_DENIED';

/** iOS asks by itself, and from Android 13 on the storage permissions can't be granted and aren't needed. */
const isAsked = (permission: string) => isAndroid && !(androidVersion >= 33 && storage.includes(permission));

/** Rejects when the permission isn't granted, with the code E_PERMISSION_DENIED when asking again is pointless. */
export async function checkPermission(permission: string): Promise<void> {
  if (isAsked(permission)) await shell.checkPermission(permission);
}

/** Asks the user; rejects with the code E_PERMISSION_DENIED when refused. */
export async function requestPermission(permissions: string | string[]): Promise<void> {
  const asked = [permissions].flat().filter(isAsked);
  if (asked.length > 0) await shell.requestPermission(asked, 1 + Math.floor(Math.random() * 65_535));
}

interface Kind {
  /** The first one decides, the others are asked for along with it. */
  permissions: string[];
  /** Kept once the question is settled. */
  settled: ReturnType<typeof storedText>;
  reason: () => [title: string, text: string];
  /** Where to grant it after a refusal. */
  hint: () => string;
}

const kinds = {
  camera: {
    permissions: [PERMISSION_CARERA, ...storage],
    settled: storedText('PERMISSION_CARERA'),
    reason: () => [I18n.t.permission_request_android_carera_title, I18n.t.permission_request_android_carera_content],
    hint: () => I18n.t.permission_camera_msg_android,
  },
  storage: {
    permissions: storage,
    settled: storedText('PERMISSION_WRITE_EXTERNAL_STORAGE'),
    reason: () => [I18n.t.permission_request_android_write_title, I18n.t.permission_request_android_write_content],
    hint: () => I18n.t.permission_album_msg_android,
  },
} satisfies Record<string, Kind>;

interface Manners {
  /** Say why before the system asks. */
  explain?: boolean;
  /** What follows a refusal, in place of the hint where to grant it. */
  denied?: () => void;
}

/** Whether the app may use this part of the phone, after asking the user if need be. */
export async function withPermission(name: keyof typeof kinds, { explain, denied }: Manners = {}): Promise<boolean> {
  const { permissions, settled, reason, hint }: Kind = kinds[name];
  const tell = denied ?? (() => Alert.alert(I18n.t.permission_request, hint()));
  try {
    await checkPermission(permissions[0]!);
  } catch (missing) {
    const isFinal = refusedForGood(missing) && name !== 'storage';
    if (isFinal) {
      await settled.write('true');
      tell();
      return false;
    }
    if (explain) {
      await new Promise<void>(read => Alert.alert(...reason(), [{ text: '确定', onPress: () => read() }]));
    }
    try {
      await requestPermission(permissions);
    } catch (refused) {
      if (refusedForGood(refused)) tell();
      return false;
    }
  }
  if (isAndroid) await settled.write('true');
  return true;
}

/** Opens the app's page in the system's settings. */
export function openAppSettings() {
  if (isIOS) Linking.openURL('app-settings:');
  else shell.openQvApplicationSettings();
}

/** Whether the app may show notifications. */
export const checkPushNotificationPermissions = (): Promise<boolean> =>
  isIOS
    ? new Promise(resolve =>
        NativeModules.PushNotificationManager.checkPermissions(({ alert }: { alert?: boolean }) => resolve(!!alert)),
      )
    : shell.checkNotificationPermission();

/** The same; while they are off, the user is asked to allow them. `onCancel` follows a "not now". */
export async function checkPermissionsShowNotification({ onCancel }: { onCancel?: () => void } = {}) {
  const allowed = await checkPushNotificationPermissions();
  if (!allowed) {
    Alert.alert(I18n.t.notice_permission_title, I18n.t.notice_permission_content, [
      { text: I18n.t.notice_permission_false, onPress: onCancel },
      { text: I18n.t.notice_permission_true, onPress: openAppSettings },
    ]);
  }
  return allowed;
}
