/** What the person at the keyboard can put right. It is told in its own words, without the code that it came from. */
export class Advice extends Error {}

/** Runs a command, and ends it with what went wrong. */
export function command(main: () => Promise<unknown>) {
  main().catch((error: unknown) => {
    console.error(error instanceof Advice ? error.message : error)
    process.exit(1)
  })
}
