/*
 * Shows pictures as pages of a horizontal pager that goes round endlessly, by timer or by hand.
 * With two or more pictures, a copy of the last stands in front and a copy of the first behind.
 * Scroll events feed `scrolled`, which jumps from a copy to its original or else records the page
 * for the timer and the dots. A single picture has no copies, timer or dots.
 */
import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Image, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { screen } from '#/core/screen';
import type { DynamicConfigCardsSlide } from '#/data/configuration/HomeConfigs';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { PageDots } from '#/widgets/tabs/PageDots';
import { stepAt } from '#/widgets/tabs/Steps';

interface Props<T> {
  slide: readonly T[];
  /**
   * The index counts in the list as it was passed in. If the second of three slides has no
   * picture, the third still reports 2.
   */
  onPressSlide?: (slide: T, index: number) => void;
  style?: StyleProp<ViewStyle>;
  /** Draws a slide in place of its picture. */
  children?: (slide: T) => ReactNode;
}

/**
 * One page is exactly this wide, and offsets are turned into pages and back with it; the pages'
 * styles must keep to it.
 */
const { width } = screen;
const TURN = 4000;

/** Wide pictures that turn by themselves, the first one after the last. */
export function SwiperBanner<T extends Pick<DynamicConfigCardsSlide, 'image_url' | 'title'>>({
  slide,
  onPressSlide,
  style,
  children,
}: Props<T>) {
  // A slide without an address is dropped even when `children` would draw it.
  const slides = slide.filter(one => one.image_url);
  const { length } = slides;
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  // A ref, so the running timer sees the current value and a drag causes no render.
  const isHeld = useRef(false);
  // Counts pages with the copies, so 1 is the first real picture. The pager is moved there once
  // its content has a size, as it would otherwise start on the copy at 0.
  const shown = useRef(1);
  const [page, setPage] = useState(0);

  // Starts anew only when the number of pictures changes; the cleanup stops the old timer, also on
  // unmount.
  useEffect(() => {
    if (length < 2) return;
    const timer = setInterval(() => {
      // From the last picture this scrolls on to the copy of the first, where `scrolled` jumps
      // back to page 1.
      if (!isHeld.current) pager.current?.scrollTo({ x: (shown.current + 1) * width });
    }, TURN);
    return () => clearInterval(timer);
  }, [length]);

  if (!length) return null;
  // Copies at both ends let it go on: whoever arrives at one jumps to the same picture at the other end.
  const pages = length < 2 ? slides : [slides.at(-1)!, ...slides, slides[0]!];
  // Without animation, since the copy and its original look alike and the change should go
  // unnoticed.
  const jump = (to: number) => pager.current?.scrollTo({ x: to * width, animated: false });
  // With three pictures the pages run from 0 to 4: position 0 jumps to 3, and 4 jumps to 1. In
  // between, 2.4 rounds to page 2 and lights dot 1. Adding the length keeps the dot from going
  // negative: 0.3 rounds to page 0, and (0 - 1 + 3) % 3 gives 2, the last dot.
  const scrolled = (position: number) => {
    if (length < 2) return;
    if (position <= 0) return jump(length);
    if (position >= length + 1) return jump(1);
    shown.current = Math.round(position);
    setPage((shown.current - 1 + length) % length);
  };
  return (
    <View style={style}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        nestedScrollEnabled
        scrollEnabled={length > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onContentSizeChange={() => length > 1 && jump(shown.current)}
        onScroll={({ nativeEvent }) => scrolled(stepAt(nativeEvent.contentOffset.x / width))}
        onScrollBeginDrag={() => {
          // Holds off the automatic turn while a finger drags the pages.
          isHeld.current = true;
        }}
        onScrollEndDrag={() => {
          isHeld.current = false;
        }}
      >
        {pages.map((one, at) => (
          <QvTouchableWithoutFeedback
            // biome-ignore lint/suspicious/noArrayIndexKey: the copies have the same address
            key={`${one.image_url} ${at}`}
            accessibilityRole="imagebutton"
            accessibilityLabel={one.title}
            disabled={!onPressSlide}
            onPress={() => onPressSlide?.(one, slide.indexOf(one))}
          >
            {children ? (
              <View style={{ width }}>{children(one)}</View>
            ) : (
              <View style={styles.page}>
                <Image source={{ uri: one.image_url }} resizeMode="stretch" style={styles.picture} />
              </View>
            )}
          </QvTouchableWithoutFeedback>
        ))}
      </ScrollView>
      {length > 1 && (
        <PageDots
          pageCount={length}
          page={page}
          style={styles.dots}
          dotStyle={[styles.dot, styles.otherDot]}
          activeDotStyle={styles.dot}
        />
      )}
    </View>
  );
}

/**
 * Inactive dots take `dot` for their shape and `otherDot` for their colour; the active one uses
 * `dot` alone.
 */
const styles = StyleSheet.create({
  page: { width, paddingHorizontal: 12 },
  picture: { aspectRatio: 351 / 112, borderRadius: 4 },
  dots: { position: 'absolute', bottom: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  otherDot: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
});
