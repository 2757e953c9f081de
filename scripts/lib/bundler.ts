import { runTool } from './run'

/** Starts the live bundler, for this machine alone and as long as this process runs, and gives its address. */
export function startBundler(environment: 'dev' | 'storybook', port: number): string {
  void runTool('expo', ['start', '--localhost', '--port', String(port)], {
    env: { ...process.env, APP_ENV: environment },
    stdio: ['ignore', 'inherit', 'inherit'],
  }).then(({ output }) => {
    console.error(`The bundler has stopped. ${output}`)
    process.exit(1)
  })
  return `http://localhost:${port}`
}
