/**
 * The app with live reload: the bundler runs beside the local platform, which hands on what is the app's.
 * With BUNDLER, the address of one that already runs, none is started.
 */
import { startBundler } from '~/scripts/lib/bundler'

async function main() {
  process.env.BUNDLER ??= await startBundler('dev')
  await import('~/sandbox/main')
}

void main()
