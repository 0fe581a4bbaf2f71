import { Backdrop } from './Backdrop';
import { Spinner } from './Spinner';

interface Props {
  visible?: boolean;
  onDismiss?: () => void;
  overlayColor?: string;
  /** Below the spinner. */
  textContent?: string;
}

/** Blocks the whole screen, back key included, while something runs that must not be left half done. */
export const LoadingOverlay = ({
  visible = false,
  onDismiss,
  overlayColor = 'rgba(0, 0, 0, 0.25)',
  textContent,
}: Props) => (
  <Backdrop everywhere visible={visible} onDismiss={onDismiss} style={{ backgroundColor: overlayColor }}>
    <Spinner plate text={textContent} />
  </Backdrop>
);
