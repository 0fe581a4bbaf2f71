/** Work that would make a running transition stutter waits here until the next frame is drawn. */
export const afterInteractions = () => new Promise<void>(resolve => requestAnimationFrame(() => resolve()));
