/** Opens the app in the browser against the local platform. */
import { buildApp, isBuilt, type AppBuild } from '~/scripts/lib/appBuild'

const build: AppBuild = { environment: 'dev', platform: 'web', folder: 'dist/web' }

async function main() {
  if (!isBuilt(build)) console.log('Building the app (a minute the first time) …')
  const { ok, output } = await buildApp(build)
  if (!ok) {
    console.error(output)
    process.exit(1)
  }
  await import('~/sandbox/main')
}

void main()
