import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { useLoad } from '#/core/useLoad';
import { useFirstView } from '#/core/usePageView';
import { Loaded } from '#/widgets/frame/Loaded';
import { Skeleton } from '#/widgets/frame/Skeleton';
import { useInstitutePage } from './page';

/** Sections under each other, on the grey that parts them. */
export const Sections = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <ScrollView
    contentInsetAdjustmentBehavior="automatic"
    overScrollMode="never"
    style={{ backgroundColor: Colors.ground }}
    contentContainerStyle={style}
  >
    {children}
  </ScrollView>
);

interface Props<T> {
  /** Ends the label of the page view; without it there is none. */
  view?: string;
  request: (institute: { slug: string }) => Promise<T>;
  style?: StyleProp<ViewStyle>;
  children: (answer: NonNullable<T>) => ReactNode;
}

/** A tab about an institute that is made of sections. */
export function SectionPage<T>({ view, request, style, children }: Props<T>) {
  const { slug, kind } = useInstitutePage();
  useFirstView(view && `${kind.view}${slug}_${view}`);
  return (
    <Loaded from={useLoad(request, { slug })} waiting={<Skeleton />}>
      {answer => <Sections style={style}>{children(answer)}</Sections>}
    </Loaded>
  );
}
