/*
 * Shows a pill with the number of new items, which glides in, waits and fades out again. One
 * animated value drives both opacity and position. Each new object in found starts the course
 * over, even when the count is the same as before.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { I18n } from '#/i18n/I18n';

const message = (count: number) => {
  if (!count) return I18n.t.home_no_new_info;
  return I18n.isChinese ? `发现${count}条新内容` : `${count} new items for you`;
};

/** Slides over the top of a list for a moment to tell how much is new. */
export function RefreshNotification({ found }: { found: { count: number } | undefined }) {
  // Made in an initializer, so that one value lasts through all renders.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!found) return;
    const glide = (toValue: number, duration: number, delay = 0) =>
      Animated.timing(progress, { toValue, duration, delay, easing: Easing.linear, useNativeDriver: true });
    // In for 360 ms, a wait of 1500 ms, out for 250 ms: 2110 ms altogether.
    const show = Animated.sequence([glide(1, 360), glide(0, 250, 1500)]);
    progress.setValue(0);
    show.start();
    // Ends a course still under way when another begins or the pill is unmounted.
    return () => show.stop();
  }, [found, progress]);

  if (!found) return null;
  // Halfway in, at 0.5, the pill stands 18 points above its place.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-36, 0] });
  return (
    <Animated.Text style={[styles.pill, { opacity: progress, transform: [{ translateY }] }]}>
      {message(found.count)}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: 10,
    zIndex: 1,
    alignSelf: 'center',
    minHeight: 28,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: 'rgba(235, 84, 73, 0.9)',
    color: '#fff',
    fontSize: 13,
    lineHeight: 28,
    overflow: 'hidden',
  },
});
