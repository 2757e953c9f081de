/**
 * The app with live reload: the bundler runs beside the local platform, which hands on what is the app's.
 * With BUNDLER, the address of one that already runs, none is started.
 */
import { startBundler } from '~/scripts/lib/bundler'
import { command } from '~/scripts/lib/command'
import { openSandbox } from '~/scripts/lib/openSandbox'
import { anyFreePort, chosenPort } from '~/scripts/lib/port'

command(async () => {
  const port = await chosenPort()
  await openSandbox(port, process.env.BUNDLER || startBundler('dev', await anyFreePort()))
})
