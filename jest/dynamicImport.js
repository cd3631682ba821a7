/** The test runner has no import() of its own; a module that loads others late gets them through require. */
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
