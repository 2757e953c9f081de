/** Starts the Android app on a phone that isn't there, against a sandbox of its own, and walks through it. */
import { command } from '~/scripts/lib/command'
import { preparePhone } from '~/scripts/phone/preparePhone'
import { tell } from '~/scripts/phone/startPhone'
import { walk } from '~/scripts/phone/walk'

command(async () => {
  let place = 'the start'
  const failures = new Set<string>()
  const onFailure = (text: string) => {
    if (!failures.has(text)) console.log(`\nFAILED at "${place}": ${text}\n`)
    failures.add(text)
  }
  const start = await preparePhone(onFailure)
  process.on('unhandledRejection', error => onFailure(`A promise that nobody caught: ${tell(error)}`))

  await walk({
    start,
    async step(name, action) {
      place = name
      const startedAt = performance.now()
      await action()
      console.log(`${name}, ${((performance.now() - startedAt) / 1000).toFixed(1)} s`)
    },
  }).catch((error: unknown) => onFailure(tell(error)))
  process.exit(failures.size ? 1 : 0)
})
