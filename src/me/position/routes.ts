/*
 * Maps three route names to their screens, each behind a function; position_complete alone sets
 * noSwipe.
 */
import type { Routes } from '#/core/routes';
import { Complete } from './Complete';
import { Position } from './Position';
import { PositionList } from './PositionList';

export const positionRoutes = {
  position: { screen: () => Position },
  position_complete: { screen: () => Complete, noSwipe: true },
  position_list: { screen: () => PositionList },
} satisfies Routes;
