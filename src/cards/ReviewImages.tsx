/*
 * Shows up to three thumbnails of a review and opens a viewer at the tapped one. ReviewImages
 * keeps the index of the viewed picture, and closing the viewer clears it. When saving is allowed,
 * PhotoViewer takes the plain viewer's place and adds the long press, which leads through an
 * action sheet to the permission, the save and a toast.
 */
import { type ComponentProps, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { withPermission } from '#/core/permissions';
import { offerAlbumSettings, savePicture } from '#/core/savePicture';
import { screen } from '#/core/screen';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { qaImage } from '#/data/community/reviews';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { ImageViewer } from '#/widgets/web/ImageViewer';

/** Pictures over the whole screen; a long press offers to keep one in the phone's album. */
export function PhotoViewer(props: Omit<ComponentProps<typeof ImageViewer>, 'onLongPress'>) {
  // The order matters: without the permission nothing is saved, and the toast waits for the save,
  // so a failed one doesn't announce success.
  const save = useAction(async (image: string) => {
    if (!(await withPermission('storage', { denied: offerAlbumSettings }))) return;
    await savePicture(image);
    NativeGateway.toast(I18n.t.c2c_save_success);
  });
  // The long press itself saves nothing; the save starts when the user picks the sheet's one
  // entry.
  const offer = (image: string) => ActionSheet.choose([{ text: I18n.t.c2c_save_card, run: () => save.run(image) }]);
  return <ImageViewer {...props} onLongPress={offer} />;
}

const GAP = 4;
/**
 * Limits the thumbnails and also divides the row's width. With five pictures the third thumbnail
 * carries "+ 2".
 */
const SHOWN = 3;

/** The first three pictures of a review; a tap shows them all. */
export function ReviewImages({
  images,
  canSave,
}: {
  images: string[];
  /** A long press in the viewer offers to save the picture. */
  canSave?: boolean;
}) {
  // Undefined means closed. Index 0 is a picture like the others, so the viewer's condition
  // compares with undefined instead of testing for truth.
  const [viewed, setViewed] = useState<number>();
  const isSingle = images.length === 1;
  // On a screen 375 wide, three columns get (375 - 30 - 8) / 3, about 112 each; a single picture
  // gets 209.
  const side = isSingle ? 209 : (screen.width - 30 - GAP * (SHOWN - 1)) / SHOWN;
  // Stands after useState, because hooks must run in the same order on each render.
  if (!images.length) return null;
  const Viewer = canSave ? PhotoViewer : ImageViewer;
  return (
    <View style={styles.row}>
      {images.slice(0, SHOWN).map((path, index) => (
        <QvTouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a review may hold the same picture twice
          key={index}
          accessibilityRole="imagebutton"
          onPress={() => setViewed(index)}
          style={{ flexBasis: side, flexShrink: 1 }}
        >
          <Image source={{ uri: qaImage(path)[isSingle ? 'medium' : 'small'] }} style={styles.image} />
          {index === SHOWN - 1 && images.length > SHOWN && (
            <View style={styles.veil}>
              <Text style={styles.more}>{`+ ${images.length - SHOWN}`}</Text>
            </View>
          )}
        </QvTouchableOpacity>
      ))}
      {viewed !== undefined && <Viewer images={images} index={viewed} onClose={() => setViewed(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP },
  image: { width: '100%', aspectRatio: 1 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  more: { ...texts.rowTitle, color: '#fff' },
});
