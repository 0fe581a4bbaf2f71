/** Work that would hold up a touch or a transition that has just begun lets it go first. */
export const afterInteractions = () => new Promise<void>(resolve => setTimeout(() => resolve(), 0));
