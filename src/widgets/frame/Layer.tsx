import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Keyboard, Modal, type ModalProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isIOS } from '#/core/platform';
import { useIsInFront } from '#/core/useIsInFront';
import { windowInsets } from '#/core/windowInsets';

export interface LayerProps extends Omit<ModalProps, 'onDismiss'> {
  /** Also while another screen or tab is in front. */
  everywhere?: boolean;
}

/** How long a modal of iOS takes to go away. */
const LEAVING = 600;

/** The layers that want to lie on the screen, or on the layer that holds them. The first one does. */
const Queue = createContext<(() => void)[]>([]);

/** iOS shows one modal at a time on each screen and forgets the others: here the next one waits until that has gone. */
function useTurn(isWanted: boolean) {
  const queue = useContext(Queue);
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    if (!isIOS || !isWanted) return undefined;
    const show = () => setOn(true);
    const leave = () => {
      const wasFirst = queue[0] === show;
      queue.splice(queue.indexOf(show), 1);
      if (wasFirst) queue[0]?.();
    };
    queue.push(show);
    if (queue[0] === show) show();
    return () => {
      setOn(false);
      if (queue[0] === show) setTimeout(leave, LEAVING);
      else leave();
    };
  }, [isWanted, queue]);
  return isWanted && (isOn || !isIOS);
}

function Ground({ children }: { children: ReactNode }) {
  const [queue] = useState<(() => void)[]>([]);
  return <Queue value={queue}>{children}</Queue>;
}

/** Stands around a screen that is a native modal itself: layers below it wait until it has gone, too. */
export function ModalScreen({ children }: { children: ReactNode }) {
  useTurn(true);
  return <Ground>{children}</Ground>;
}

/** Covers the whole screen, but no page that a link or a notification opens meanwhile: it waits below it. */
export function Layer({ visible = true, ...rest }: LayerProps) {
  // Many rows have one that never opens: until then it follows nothing.
  const [wasOpened, setOpened] = useState(visible);
  if (visible && !wasOpened) setOpened(true);
  return wasOpened && <OpenedLayer {...rest} visible={visible} />;
}

function OpenedLayer({ visible, everywhere = false, children, ...rest }: LayerProps & { visible: boolean }) {
  const isInFront = useIsInFront();
  const isWanted = visible && (isInFront || everywhere);
  const isShown = useTurn(isWanted);
  // It would lie over the layer, whose own fields hear of it only when it changes.
  useEffect(() => {
    if (isWanted) Keyboard.dismiss();
  }, [isWanted]);
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="fade" {...rest} visible={isShown}>
      {/* The frame below may keep clear of the system's bars; the layer lies over them. */}
      <SafeAreaInsetsContext value={windowInsets}>
        <Ground>{children}</Ground>
      </SafeAreaInsetsContext>
    </Modal>
  );
}
