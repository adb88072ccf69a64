/** Jest runs plain scripts, which can't load a module with `import()`. */
const importByRequire = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      path.replaceWith(template.expression('Promise.resolve().then(() => require(PATH))')({ PATH: path.node.arguments[0] }));
    },
  },
});

module.exports = api => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importByRequire] } } };
};
