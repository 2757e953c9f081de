/*
 * Boots the sandbox on the given port and prints its address, with a sign-in line for each persona
 * read from the platform that was just created.
 */
import { createSandbox } from '~/sandbox'
import { people } from '~/sandbox/domains/people/state'
import { Advice } from './command'

/** Starts the local platform with the app in front of it, and says where and as whom to sign in. */
export async function openSandbox(port: number, bundler = process.env.BUNDLER) {
  // An empty variable counts as unset here.
  const host = process.env.SANDBOX_HOST || undefined
  const sandbox = await createSandbox({ port, host, bundler }).catch((error: unknown) => {
    // Node puts `syscall` on errors of the system, such as a port in use. Those become Advice,
    // which `command` prints as plain text; others are thrown on unchanged.
    const isRefused = error instanceof Error && 'syscall' in error
    throw isRefused
      ? new Advice(`The sandbox can't open this port (${error.message}). Try another PORT.`)
      : error
  })

  const { personas } = people(sandbox.platform)
  const width = Math.max(...personas.map(({ email }) => email.length))
  console.log(`
Quorvelle is open at ${sandbox.url}

Sign in with the password "${personas[0]?.password}" as

${personas.map(({ email, about }) => `  ${email.padEnd(width)}   ${about}`).join('\n')}

All of them sign in at ${sandbox.url} with the password "${personas[0]?.password}".
Ctrl+C closes it; what was written is then forgotten.
`)
}
