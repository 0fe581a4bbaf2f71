/** Nothing is drawn: the file is there by name alone. */
export const captureRef = async () => 'file:///cache/picture.png';
export const releaseCapture = () => {};
