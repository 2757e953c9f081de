/** Jest can't load a module on demand the way the bundler does: here `import()` becomes a late `require`. */
module.exports = ({ template }) => {
  const load = template.expression(`
    Promise.resolve().then(() => {
      const loaded = require(SOURCE)
      return loaded && loaded.__esModule ? loaded : { ...loaded, default: loaded }
    })
  `)
  return {
    visitor: {
      CallExpression(path) {
        if (path.get('callee').isImport()) path.replaceWith(load({ SOURCE: path.node.arguments[0] }))
      },
    },
  }
}
