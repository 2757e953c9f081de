/** Starts the Android app on a phone that isn't there, against a sandbox of its own, and walks through it. */
import { createSandbox } from '~/sandbox'
import { androidBuild, buildApp, findScript, isBuilt } from '~/scripts/lib/appBuild'
import { Advice, command } from '~/scripts/lib/command'
import { runTool } from '~/scripts/lib/run'
import { createMemory } from '~/scripts/phone/memory'
import { readNativeFunctions } from '~/scripts/phone/nativeFunctions'
import { startPhone, tell } from '~/scripts/phone/startPhone'
import { walk } from '~/scripts/phone/walk'

/** Production's settings, but for the address of the platform. */
async function readConfig(platform: string): Promise<object> {
  const { ok, output } = await runTool('expo', ['config', '--json', '--type', 'public'], {
    env: {
      ...process.env,
      APP_ENV: 'prod',
      PROD_API_ENDPOINT: `${platform}/platform`,
      PROD_FRONTEND_ENDPOINT: `${platform}/web`,
      EXPO_NO_DOTENV: '1',
    },
    stdio: ['ignore', 'pipe', 'ignore'],
  })
  if (!ok) throw new Error(`The app's config can't be read: ${output}`)
  return JSON.parse(output)
}

process.env.TZ = 'Europe/Madrid' // where the sandbox lies

command(async () => {
  if (!isBuilt(androidBuild)) console.log('Building the app (a minute the first time) …')
  const { ok, output } = await buildApp(androidBuild)
  if (!ok) throw new Advice(output)

  const sandbox = await createSandbox({ port: 0 })
  const [config, functions] = await Promise.all([readConfig(sandbox.url), readNativeFunctions()])
  const memory = createMemory()

  let place = 'the start'
  const failures = new Set<string>()
  const onFailure = (text: string) => {
    if (!failures.has(text)) console.log(`\nFAILED at "${place}": ${text}\n`)
    failures.add(text)
  }
  process.on('unhandledRejection', error => onFailure(`A promise that nobody caught: ${tell(error)}`))

  await walk({
    start: link =>
      startPhone({ script: findScript(androidBuild), config, functions, memory, link, onFailure }),
    async step(name, action) {
      place = name
      const startedAt = performance.now()
      await action()
      console.log(`${name}, ${((performance.now() - startedAt) / 1000).toFixed(1)} s`)
    },
  }).catch((error: unknown) => onFailure(tell(error)))
  process.exit(failures.size ? 1 : 0)
})
