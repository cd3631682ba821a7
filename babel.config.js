/**
 * Gives every class field without a value the value `undefined`, as the language has it. The type stripping of
 * the preset would drop such a field, and a store would never know that it is there to be observed.
 */
const keepEmptyFields = ({ types }) => ({
  visitor: {
    Class(path, { filename }) {
      if (filename?.includes('node_modules')) return;
      for (const member of path.node.body.body) {
        if (types.isClassProperty(member) && !member.value && !member.declare && !member.abstract)
          member.value = types.identifier('undefined');
      }
    },
  },
});

module.exports = api => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], plugins: [keepEmptyFields] };
};
