/*
 * Maps the route names of the consulting screens to their screens and gives two of the booking
 * forms a path with parameters. Each screen stands behind a function, so its component is looked
 * up when that function is called, not when the table is built.
 */
import type { Routes } from '#/core/routes';
import { AdviserPage } from './AdviserPage';
import { AbroadBooking, ChineseInstituteBooking, DomesticBooking, ForeignInstituteBooking } from './forms';
import { QvPlusCommonProblem } from './QvPlusCommonProblem';
import { QvPlusReservation } from './QvPlusReservation';
import { QvPlusV1 } from './QvPlusV1';
import { QvPlusV2 } from './QvPlusV2';
import { QvPlusForm } from './questionnaire/QvPlusForm';

/**
 * `qv_plus` and `qv_plus_v2` open the same component: a change to `QvPlusV2` shows under both
 * names.
 */
export const consultingRoutes = {
  guanjia_info: { screen: () => AdviserPage },
  qv_plus: { screen: () => QvPlusV2 },
  qv_plus_v1: { screen: () => QvPlusV1 },
  qv_plus_v2: { screen: () => QvPlusV2 },
  common_problem: { screen: () => QvPlusCommonProblem },
  reservation: { screen: () => QvPlusReservation },
  form: { screen: () => QvPlusForm },
  service_reservation_form: { screen: () => AbroadBooking, path: 'qvplus_form/:kind/:next/:from' },
  domestic_service_reservation_form: {
    screen: () => DomesticBooking,
    path: 'domestic_qvplus_form/:kind/:next/:from',
  },
  chinese_service_reservation_form: { screen: () => ChineseInstituteBooking },
  foreign_service_reservation_form: { screen: () => ForeignInstituteBooking },
} satisfies Routes;
