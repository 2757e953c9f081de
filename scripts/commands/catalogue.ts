/** Every piece of the design system on its own, with live reload. It needs no platform. */
import { startBundler } from '~/scripts/lib/bundler'
import { command } from '~/scripts/lib/command'
import { chosenPort } from '~/scripts/lib/port'

command(async () => {
  const address = startBundler('storybook', await chosenPort())
  console.log(`\nThe catalogue is open at ${address}; the first page takes a minute.\n`)
})
