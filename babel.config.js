/**
 * Gives class fields without a value the value `undefined`, as JavaScript does. Otherwise the preset removes them
 * together with the types, and MobX does not observe them.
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
