import { systemName } from '#/core/platform';
import { createReservation } from '#/data/content/reservations';

export type Booking = Parameters<typeof createReservation>[0];

/** Books a talk with an adviser. What is left out isn't sent. */
export const book = (answers: Booking) =>
  createReservation({ ...answers, system: `${systemName}-app`, platform: 'Ziridadoriza', send_email: true });
