/**
 * The app with live reload: the bundler runs beside the local platform, which hands on what is the app's.
 * With BUNDLER, the address of one that already runs, none is started.
 */
import { createServer, type AddressInfo } from 'node:net'
import { runTool } from '~/scripts/lib/run'

/** The bundler's own port is nobody's business: people open the platform's. */
const freePort = () =>
  new Promise<number>(resolve => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as AddressInfo
      server.close(() => resolve(port))
    })
  })

async function startBundler() {
  const port = await freePort()
  void runTool('expo', ['start', '--port', String(port)], {
    env: { ...process.env, APP_ENV: 'dev' },
    stdio: ['ignore', 'inherit', 'inherit'],
  }).then(({ output }) => {
    console.error(`The bundler has stopped. ${output}`)
    process.exit(1)
  })
  return `http://localhost:${port}`
}

async function main() {
  process.env.BUNDLER ??= await startBundler()
  await import('~/sandbox/main')
}

void main()
