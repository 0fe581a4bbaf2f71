import { drawingFor } from './drawing';

/** Pictures in a text load by themselves: those that aren't there are drawn. */
export const drawMissing = (page: Window) =>
  page.addEventListener(
    'error',
    event => {
      const picture = event.target as HTMLImageElement;
      const drawing = picture.tagName === 'IMG' && drawingFor(picture.src);
      if (!drawing) return;
      event.stopPropagation();
      picture.src = drawing;
    },
    true,
  );
