import { checkPermissionsShowNotification } from '#/core/permissions';
import { storedText } from '#/core/stored';

/** Whether the user has once put the offer off, on either side. It belongs to the phone. */
const offers = {
  recipient: { putOff: storedText('StudentApplyQA'), mark: 'applied' },
  volunteer: { putOff: storedText('VolunteerQA'), mark: 'opened' },
};

/** Offers to allow notifications as long as they are off and the user has not put that off. */
export async function offerNotifications(side: keyof typeof offers) {
  const { putOff, mark } = offers[side];
  if ((await putOff.read()) === mark) return;
  await checkPermissionsShowNotification({ onCancel: () => putOff.write(mark) });
}
