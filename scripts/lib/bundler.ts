import { createServer, type AddressInfo } from 'node:net'
import { runTool } from './run'

/** A port that nobody uses: people open the local platform's, never the bundler's own. */
const freePort = () =>
  new Promise<number>(resolve => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as AddressInfo
      server.close(() => resolve(port))
    })
  })

/** Starts the live bundler, which ends with this process, and gives its address. */
export async function startBundler(environment: 'dev' | 'storybook', wantedPort?: number) {
  const port = wantedPort ?? (await freePort())
  void runTool('expo', ['start', '--port', String(port)], {
    env: { ...process.env, APP_ENV: environment },
    stdio: ['ignore', 'inherit', 'inherit'],
  }).then(({ output }) => {
    console.error(`The bundler has stopped. ${output}`)
    process.exit(1)
  })
  return `http://localhost:${port}`
}
