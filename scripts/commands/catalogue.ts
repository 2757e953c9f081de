/** Every piece of the design system on its own, with live reload. It needs no platform. */
import { startBundler } from '~/scripts/lib/bundler'
import { command } from '~/scripts/lib/command'
import { chosenPort } from '~/scripts/lib/port'

command(async () => {
  const address = await startBundler('storybook', await chosenPort())
  console.log(`\nThe catalogue is open at ${address}\n`)
})
