import { when } from 'mobx';
import { type ComponentType, useEffect, useState } from 'react';
import type { AppState } from '#/app/AppState';
import { storedNumber } from '#/core/stored';
import { useAppState } from '#/core/useAppState';
import { FreshmenActivityModal, isFreshmenActivityDue } from './FreshmenActivityModal';
import { isPositionTipDue, PositionTipModal } from './PositionTipModal';

type Prompt = ComponentType<{ hide: () => void }>;

/** How many pages with prompts have been built since the app started; every start removes it. */
const entries = storedNumber('EnterHomeTimes');

async function isFirstEntry() {
  const times = ((await entries.read()) ?? 0) + 1;
  if (times <= 2) await entries.write(times);
  return times === 1;
}

async function choosePrompt({ versionUpdateStore, userState }: AppState): Promise<Prompt | undefined> {
  if (!(await isFirstEntry())) return undefined;
  await when(() => !versionUpdateStore.isChecking);
  if (versionUpdateStore.isShowUpdateModal) {
    versionUpdateStore.openPrompt(true);
    return undefined;
  }
  if (await isPositionTipDue()) return PositionTipModal;
  return (await isFreshmenActivityDue(userState)) ? FreshmenActivityModal : undefined;
}

/** Greets the user with one prompt at most, and once in a run of the app, wherever it is drawn first. */
export function HomeModalManage() {
  const appState = useAppState();
  const [Prompt, setPrompt] = useState<Prompt>();
  useEffect(() => {
    choosePrompt(appState).then(prompt => setPrompt(() => prompt));
  }, [appState]);
  return Prompt ? <Prompt hide={() => setPrompt(undefined)} /> : null;
}
