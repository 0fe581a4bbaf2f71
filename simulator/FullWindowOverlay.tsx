import type { ReactNode } from 'react';
import { Modal } from 'react-native';

/** What iOS lays over all else: here any modal does. */
export default ({ children }: { children: ReactNode }) => (
  <Modal transparent animationType="fade">
    {children}
  </Modal>
);
