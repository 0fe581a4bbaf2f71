import { NativeGateway } from '#/core/shell';
import { I18n } from '#/i18n/I18n';
import type { Dialogue } from './Dialogue';
import { setDialogueState } from './queries';

/** The volunteer takes an application on; resolves with whether that was possible. */
export async function agreeTo({ id, recipient }: Dialogue): Promise<boolean> {
  if (recipient.prohibition) {
    NativeGateway.toast(I18n.t.c2c_gk_communication_error_volunteer);
    return false;
  }
  await setDialogueState({ dialogue_id: id, state: 'to_be_progress' });
  return true;
}
