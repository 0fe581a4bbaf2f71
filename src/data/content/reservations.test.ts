/*
 * Books through the simulated phone, first with success and then with a refusal.
 */
import { createReservation } from './reservations';

test('a booking sends what the form has filled in, and a refusal is told', async () => {
  const booking = { name: '小林', phone: '12000000100', content: ['年级：高三'] };
  await createReservation(booking);
  expect(phone.sent.at(-1)?.variables).toEqual(booking);
  // Set only now, so that the first booking gets the usual answer.
  phone.answers.set('createPlus', { plus: { create: { status: 'error', error_msg: '号码有误' } } });
  await expect(createReservation(booking)).rejects.toThrow('号码有误');
});
