/** The phone lies in Shanghai. */
export default {
  getCurrentPosition: (found: (position: object) => void) =>
    found({ coords: { latitude: 31.2, longitude: 121.4 }, timestamp: Date.now() }),
};
