/** Jest loads modules by `require` and refuses `import()`, with which the app puts code off until it is needed. */
module.exports = ({template}) => ({
  visitor: {
    Import({parentPath: call}) {
      call.replaceWith(
        template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`,
      )
    },
  },
})
