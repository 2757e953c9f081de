import { createSandbox } from './index'
import { people } from './domains/people/state'

async function main() {
  const sandbox = await createSandbox({
    port: Number(process.env.PORT ?? 4100),
    bundler: process.env.BUNDLER,
  })
  console.log(`Quorvelle is open at ${sandbox.url}\n`)
  console.table(
    people(sandbox.platform).personas.map(({ email, password, about }) => ({ email, password, about })),
  )
}

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
})
