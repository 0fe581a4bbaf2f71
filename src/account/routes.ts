import type { Routes } from '#/core/routes';
import { MyFeedback } from './Feedback';

export const accountRoutes = {
  feedback: { screen: () => MyFeedback },
} satisfies Routes;
