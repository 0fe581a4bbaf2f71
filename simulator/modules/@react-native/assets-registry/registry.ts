/** Vector drawings look here for the pictures inside them; ours have none. */
export const getAssetByID = () => null;
