/*
 * Shows pictures side by side in a paged list on a layer of its own. `useSteps` says which picture
 * is in view, and only that one and its direct neighbours are mounted. Whether a picture is zoomed
 * is kept in the viewer, because it decides who gets a one-finger drag: the list while nothing is
 * zoomed, the picture otherwise. Within a picture, gestures write to animated values as they run,
 * and `settle` keeps the result when they end.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import {
  Animated,
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useAnimatedValue,
  useWindowDimensions,
  View,
} from 'react-native';
import {
  GestureDetector,
  GestureHandlerRootView,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
} from 'react-native-gesture-handler';
import { BOTTOM_INSET } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { Layer } from '#/widgets/frame/Layer';
import { Spinner } from '#/widgets/frame/Spinner';
import { useThrottled } from '#/widgets/frame/touchables';
import { useSteps } from '#/widgets/tabs/Steps';

interface Props {
  images: string[];
  /** The picture shown first. */
  index?: number;
  onClose: () => void;
  onLongPress?: (image: string) => void;
}

/** Pictures over the whole screen: swipe to the next, pinch to zoom, tap to close. */
export const ImageViewer = observer(({ images, index = 0, onClose, onLongPress }: Props) => {
  // Pages and `useSteps` must share this width, or the offsets would no longer match the pages.
  const { width } = useWindowDimensions();
  const steps = useSteps('x', index, { count: images.length, size: width });
  const [zoomed, setZoomed] = useState(false);
  return (
    <Layer onRequestClose={onClose}>
      <GestureHandlerRootView style={styles.viewer}>
        <ScrollView
          {...steps.scrolling}
          horizontal
          pagingEnabled
          scrollEnabled={images.length > 1 && !zoomed}
          showsHorizontalScrollIndicator={false}
        >
          {images.map((image, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice
            <View key={at} style={{ width }}>
              {/* Each comes in its full size: the others wait. */}
              {Math.abs(at - steps.index) <= 1 && (
                <ZoomableImage
                  uri={image}
                  zoomed={zoomed}
                  onZoom={setZoomed}
                  onPress={onClose}
                  onLongPress={() => onLongPress?.(image)}
                />
              )}
            </View>
          ))}
        </ScrollView>
        {images.length > 1 && <Text style={styles.count}>{`${steps.index + 1} / ${images.length}`}</Text>}
      </GestureHandlerRootView>
    </Layer>
  );
});

const LARGEST = 5;

interface ImageProps {
  uri: string;
  zoomed: boolean;
  onZoom: (zoomed: boolean) => void;
  onPress: () => void;
  onLongPress: () => void;
}

function ZoomableImage({ uri, zoomed, onZoom, onPress, onLongPress }: ImageProps) {
  const { width, height } = useWindowDimensions();
  const [loading, setLoading] = useState(true);
  // Also called on an error, so a picture that fails to load doesn't leave the spinner turning.
  const endLoading = () => setLoading(false);
  const close = useThrottled(onPress);
  const scale = useAnimatedValue(1);
  const x = useAnimatedValue(0);
  const y = useAnimatedValue(0);
  /** Where the last gesture left the picture, and where the running one has brought it. */
  const rest = useRef({ scale: 1, x: 0, y: 0 });
  // Both refs start with the same object. That is harmless as long as `move` puts a new object
  // here and never changes the old one.
  const now = useRef(rest.current);

  // Applies a change to the running state, keeps the picture within its limits and shows it
  // without a render. The position is limited anew with each scale, so zooming out also draws a
  // shifted picture back to the middle.
  function move(change: Partial<typeof now.current>) {
    const next = { ...now.current, ...change };
    const within = (value: number, size: number) => {
      // Half of what the scaled box has beyond the window: at scale 3 and width 400 that is 400 to
      // either side, so an x of 500 becomes 400. At scale 1 it is 0, which centres the picture.
      const room = Math.max(0, ((next.scale - 1) * size) / 2);
      return Math.min(room, Math.max(-room, value));
    };
    now.current = { scale: next.scale, x: within(next.x, width), y: within(next.y, height) };
    scale.setValue(now.current.scale);
    x.setValue(now.current.x);
    y.setValue(now.current.y);
  }
  // The next gesture starts from here. A picture back at scale 1 gives the drag back to the list.
  function settle() {
    rest.current = now.current;
    onZoom(now.current.scale > 1);
  }

  // `onFinalize` also runs for a pinch that began but never became active, so the lock set in
  // `onBegin` is lifted again.
  const pinch = usePinchGesture({
    // Two fingers are down. The list must not scroll now: on Android it would take the gesture.
    onBegin: () => onZoom(true),
    // `event.scale` counts from the start of the pinch, hence the factor on `rest`: 2 times 3 is
    // held at 5, and 2 times 0.4 at 1.
    onUpdate: event => move({ scale: Math.min(LARGEST, Math.max(1, rest.current.scale * event.scale)) }),
    onFinalize: settle,
  });
  const pan = usePanGesture({
    enabled: zoomed,
    // Translations also count from the start of the gesture. From 10, moves of 20 and then 30 end
    // at 40; adding them to `now` would give 60.
    onUpdate: event => move({ x: rest.current.x + event.translationX, y: rest.current.y + event.translationY }),
    onDeactivate: settle,
  });

  // Pinch and pan may run together, as each passes `move` only its own fields. In the transform
  // the shifts stand before the scale, so they stay in screen points and aren't multiplied by it.
  return (
    <GestureDetector gesture={useSimultaneousGestures(pinch, pan)} touchAction={zoomed ? 'none' : 'pan-x'}>
      <View style={{ width, height }}>
        <Pressable
          style={styles.page}
          onPress={close}
          onLongPress={onLongPress}
          accessibilityRole="imagebutton"
          accessibilityLabel={I18n.t.close}
        >
          {loading && <Spinner color="#fff" style={StyleSheet.absoluteFill} />}
          <Animated.View style={[styles.page, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}>
            <Image source={{ uri }} style={styles.page} resizeMode="contain" onLoad={endLoading} onError={endLoading} />
          </Animated.View>
        </Pressable>
      </View>
    </GestureDetector>
  );
}

/**
 * `page` stretches the picture over the window-sized box, the size from which `move` works out its
 * limits.
 */
const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: '#000' },
  page: { flex: 1 },
  count: { position: 'absolute', alignSelf: 'center', bottom: BOTTOM_INSET + 20, color: '#fff', fontSize: 15 },
});
