/*
 * Starts the sandbox from the command line, on port 4100 unless PORT says otherwise, and prints
 * who can sign in.
 */
import { people } from './domains/people/state'
import { createSandbox } from './index'

async function main() {
  const port = Number(process.env.PORT ?? 4100)
  const sandbox = await createSandbox({ port, bundler: process.env.BUNDLER }).catch((error: unknown) => {
    const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE'
    // A plain string is thrown, so that the console shows one sentence without a stack trace; for
    // 4100 it suggests 4200.
    throw isTaken ? `Port ${port} is taken. Choose another one with PORT=${port + 100}.` : error
  })

  const { personas } = people(sandbox.platform)
  const width = Math.max(...personas.map(({ email }) => email.length))
  console.log(`
Quorvelle is open at ${sandbox.url}

Sign in with the password "${personas[0]?.password}" as

${personas.map(({ email, about }) => `  ${email.padEnd(width)}   ${about}`).join('\n')}

Ctrl+C closes it; what was written is then forgotten.
`)
}

main().catch((error: unknown) => {
  console.error(error)
  process.exit(1)
})
