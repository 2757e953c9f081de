import { runTool } from './run'

/** Starts the live bundler, which ends with this process, and gives its address. */
export function startBundler(environment: 'dev' | 'storybook', port: number): string {
  void runTool('expo', ['start', '--port', String(port)], {
    env: { ...process.env, APP_ENV: environment },
    stdio: ['ignore', 'inherit', 'inherit'],
  }).then(({ output }) => {
    console.error(`The bundler has stopped. ${output}`)
    process.exit(1)
  })
  return `http://localhost:${port}`
}
