import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** How the bundler ends the first script: with the modules that start the app. */
const START = /(?:__r\(\d+\);?\s*)+$/

/** Takes the start out of the script's own run, and puts it right behind that. */
export const putStartApart = (script: string) =>
  script.replace(START, start => `queueMicrotask(() => {\n${start.trim()}\n})\n`)

/**
 * While the app starts, libraries try what only some browsers can and catch the errors. For each function that is
 * running then, a browser looks up the place of the error, and reads the function's text once more. The first script
 * as a whole must not be among them: its two megabytes cost a tenth of the time until something shows.
 */
export function startApart(folder: string): void {
  const scripts = join(folder, '_expo/static/js/web')
  for (const name of readdirSync(scripts).filter(name => /^entry-.*\.js$/.test(name))) {
    const file = join(scripts, name)
    writeFileSync(file, putStartApart(readFileSync(file, 'utf8')))
  }
}
