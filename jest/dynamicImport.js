/** Jest does not support `import()`, so this turns it into `require`. */
module.exports = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(MODULE))');
  return {
    visitor: {
      CallExpression(path) {
        if (path.node.callee.type === 'Import') path.replaceWith(load({ MODULE: path.node.arguments[0] }));
      },
    },
  };
};
