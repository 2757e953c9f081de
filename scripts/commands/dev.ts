/**
 * The app with live reload: the bundler runs beside the local platform, which hands on what is the app's, and starts anew
 * when its own files change. With BUNDLER, the address of one that already runs, none is started.
 */
import { startBundler } from '~/scripts/lib/bundler'
import { command } from '~/scripts/lib/command'
import { anyFreePort, chosenPort } from '~/scripts/lib/port'
import { runTool } from '~/scripts/lib/run'

/** What the sandbox reads without importing it. */
const READ_BY_SANDBOX = ['sandbox/**/*', 'src/data/graphql/schema.graphql']

command(async () => {
  const port = await chosenPort()
  console.log(`The app opens at http://localhost:${port} in a moment: it is being bundled.`)
  console.log('At the addresses that Expo names meanwhile, it has no platform.')
  const bundler = process.env.BUNDLER || (await startBundler('dev', await anyFreePort()))
  const watched = READ_BY_SANDBOX.flatMap(files => ['--include', files])
  await runTool('tsx', ['watch', '--clear-screen=false', ...watched, 'scripts/commands/sandbox.ts'], {
    env: { ...process.env, PORT: String(port), BUNDLER: bundler },
    stdio: ['ignore', 'inherit', 'inherit'],
  })
})
