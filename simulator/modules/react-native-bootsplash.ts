/**
 * Hiding is only recorded, and the splash never counts as visible.
 */
export default { hide: async () => phone.record('hideSplash', []), isVisible: async () => false };
