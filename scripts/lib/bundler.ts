import { setTimeout } from 'node:timers/promises'
import { runTool } from './run'

async function read(address: URL | string): Promise<string> {
  for (;;) {
    const answer = await fetch(address).catch(() => undefined)
    if (answer) return answer.text()
    await setTimeout(200)
  }
}

/**
 * Starts the live bundler, for this machine alone and as long as this process runs. Its address comes once the app has
 * been bundled, which takes a minute the first time: whoever opens it then doesn't wait.
 */
export async function startBundler(environment: 'dev' | 'storybook', port: number): Promise<string> {
  void runTool('expo', ['start', '--localhost', '--port', String(port)], {
    env: { ...process.env, APP_ENV: environment },
    stdio: ['ignore', 'inherit', 'inherit'],
  }).then(({ output }) => {
    console.error(`The bundler has stopped. ${output}`)
    process.exit(1)
  })
  const address = `http://localhost:${port}`
  const [, script] = /<script src="([^"]+)"/.exec(await read(address)) ?? []
  if (script) await read(new URL(script, address))
  return address
}
