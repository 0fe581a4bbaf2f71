/*
 * Maps the route names of the checklist pages to their screens, for the app's navigation.
 */
import type { Routes } from '#/core/routes';
import { ChecklistHome } from './ChecklistHome';
import { ChecklistManager } from './ChecklistManager';
import { ChecklistTasks } from './ChecklistTasks';
import { QuestionBank } from './questionBank/QuestionBank';
import { QuestionDownload } from './questionBank/QuestionDownload';
import { TaskEditor } from './TaskEditor';
import { MySelectProgramList, ProgramApplyWebview, SchoolSelectionTool } from './webTools';

/**
 * These keys are the names that `navigate` is called with, as `question_down` is by the question
 * bank, so renaming one means changing its callers. Only `question_bank` has a path, whose
 * `:tkKey` matches the prop of that name. `satisfies` checks the shape but keeps the exact keys in
 * the type.
 */
export const checklistRoutes = {
  checklist: { screen: () => ChecklistHome },
  checklist_manager: { screen: () => ChecklistManager },
  tasks: { screen: () => ChecklistTasks },
  task_editor: { screen: () => TaskEditor },
  question_bank: { screen: () => QuestionBank, path: 'question_bank/:tkKey' },
  question_down: { screen: () => QuestionDownload },
  school_selection_tool: { screen: () => SchoolSelectionTool },
  my_select_program_list: { screen: () => MySelectProgramList },
  program_apply_webview: { screen: () => ProgramApplyWebview },
} satisfies Routes;
