const { require: requireTypeScript } = require('tsx/cjs/api')

/** Journeys walk through what is there, never through the app of yesterday. */
module.exports = async () => {
  if (process.env.BUNDLER) return
  const { buildApp, isBuilt, journeyBuild } = requireTypeScript('../lib/appBuild.ts', module.filename)
  if (isBuilt(journeyBuild)) return
  console.log('\nBuilding the app, which has changed (a minute the first time) …')
  const { ok, output } = await buildApp(journeyBuild)
  if (!ok) throw Object.assign(new Error(output), { stack: output }) // where that was noticed helps nobody
}
