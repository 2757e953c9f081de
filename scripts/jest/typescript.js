const { createHash } = require('node:crypto')
const ts = require('typescript')

const compilerOptions = {
  module: ts.ModuleKind.CommonJS,
  target: ts.ScriptTarget.ES2022,
  jsx: ts.JsxEmit.ReactJSX,
  esModuleInterop: true,
  inlineSourceMap: true,
  inlineSources: true,
}

/** Takes the types off for tests that need nothing of React Native: far quicker than the app's own presets. */
module.exports = {
  process: (source, fileName) => ({
    code: ts.transpileModule(source, { fileName, compilerOptions }).outputText,
  }),
  getCacheKey: (source, fileName) =>
    createHash('sha1')
      .update(`${ts.version}\0${JSON.stringify(compilerOptions)}\0${fileName}\0${source}`)
      .digest('hex'),
}
