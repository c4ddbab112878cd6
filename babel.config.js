/** Jest cannot run `import()`; under it the module is required a turn later instead. */
const importAsRequire = ({ template }) => ({
  visitor: {
    CallExpression(call) {
      if (call.node.callee.type !== "Import") return;
      call.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`);
    },
  },
});

module.exports = (api) => ({
  presets: ["babel-preset-expo"],
  plugins: api.env("test") ? [importAsRequire] : [],
});
