/** Stores may declare a field without a value: it is there all the same, as the language has it, and MobX observes it. */
const keepFields = ({ types }) => ({
  visitor: {
    Class({ node }) {
      for (const field of node.body.body) {
        if (field.type === 'ClassProperty' && !field.value && !field.declare)
          field.value = types.identifier('undefined');
      }
    },
  },
});

/** Jest runs modules as scripts, which have no address of their own. */
const withoutAddress = ({ types }) => ({
  visitor: { MetaProperty: ({ parentPath }) => parentPath.replaceWith(types.stringLiteral('')) },
});

module.exports = {
  presets: ['module:@react-native/babel-preset'],
  // For the browser's simulated service, whose GraphQL parser exports whole namespaces.
  plugins: ['@babel/plugin-transform-export-namespace-from'],
  overrides: [
    { test: /\.tsx?$/, exclude: /node_modules/, plugins: [keepFields] },
    { test: /yoga-layout/, plugins: [withoutAddress] },
    { test: /routes\.ts$/, presets: [['module:@react-native/babel-preset', { lazyImportExportTransform: true }]] },
  ],
};
