import { useState } from 'react';
import { ScrollView } from 'react-native';
import { AppState } from '#/app/AppState';
import { AppStateProvider } from '#/core/useAppState';
import { InstituteSetView } from '#/home/stream/InstituteSetView';

/** The invitations to tell one's own school, with the search for it. */
export function School() {
  const [appState] = useState(() => new AppState());
  return (
    <AppStateProvider value={appState}>
      <ScrollView>
        <InstituteSetView kind="kanban" onOk={() => {}} />
        <InstituteSetView kind="tongcheng" onOk={() => {}} />
      </ScrollView>
    </AppStateProvider>
  );
}
