import { moveDate, toTestDay } from '~/e2e/harness/testDay'
import { createSandbox } from '~/sandbox'
import { androidBuild, buildApp, findScript, isBuilt } from '../lib/appBuild'
import { Advice } from '../lib/command'
import { runTool } from '../lib/run'
import { createMemory } from './memory'
import { readNativeFunctions } from './nativeFunctions'
import { startPhone } from './startPhone'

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

/** A phone with the app as a release has it, and a platform of its own. The result starts the app, by a link if one is given. */
export async function preparePhone(onFailure: (text: string) => void) {
  if (!isBuilt(androidBuild)) console.log('Building the Android app (a minute the first time) …')
  const { ok, output } = await buildApp(androidBuild)
  if (!ok) throw new Advice(output)
  moveDate(toTestDay) // not before: what is built is compared with the dates of the files
  const sandbox = await createSandbox({ port: 0 })
  const [config, functions] = await Promise.all([readConfig(sandbox.url), readNativeFunctions()])
  const memory = createMemory()
  const script = findScript(androidBuild)
  return (link?: string) => startPhone({ script, config, functions, memory, link, onFailure })
}
