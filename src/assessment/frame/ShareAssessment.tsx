import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { useAppState } from '#/core/useAppState';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { assessmentShare } from './assessmentShares';

interface Props extends Pick<ComponentProps<typeof ShareItem>, 'tintColor'> {
  kind: string;
  /** In the words of who has finished it. */
  isFinished?: boolean;
}

/** The button of a bar that shares an assessment. */
export const ShareAssessment = observer(({ kind, isFinished, ...item }: Props) => {
  const { uuid } = useAppState();
  return <ShareItem content={assessmentShare(uuid, kind, isFinished)} icon="share-square-o" {...item} />;
});
