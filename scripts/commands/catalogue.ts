/** Every piece of the design system on its own, with live reload. It needs no platform. */
import { startBundler } from '~/scripts/lib/bundler'

void startBundler('storybook', Number(process.env.PORT ?? 4100)).then(address => {
  console.log(`\nThe catalogue is open at ${address}; the first page takes a minute.\n`)
})
