/** Opens the app in the browser against the local platform. */
import { buildApp, isBuilt, type AppBuild } from '~/scripts/lib/appBuild'
import { Advice, command } from '~/scripts/lib/command'
import { openSandbox } from '~/scripts/lib/openSandbox'
import { chosenPort } from '~/scripts/lib/port'

const build: AppBuild = { environment: 'dev', platform: 'web', folder: 'dist/web' }

command(async () => {
  const port = await chosenPort()
  // `isBuilt` decides only whether this message appears: `buildApp` is called either way, and when
  // it isn't ok, its output becomes the advice and no sandbox opens.
  if (!isBuilt(build)) console.log('Building the app (a minute the first time) …')
  const { ok, output } = await buildApp(build)
  if (!ok) throw new Advice(output)
  await openSandbox(port)
})
