import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const SHARED_SCRIPT = /<script src="([^"]*__common-[^"]*\.js)" defer><\/script>/

/**
 * The bundler puts what two late parts of the app share into one script, and has the page load it at once. What
 * shows first needs none of it: here it comes with the first late part, and before it.
 */
export function loadSharedScriptsLate(folder: string): void {
  const file = join(folder, 'index.html')
  const page = readFileSync(file, 'utf8')
  const [tag, address] = SHARED_SCRIPT.exec(page) ?? []
  if (!tag || !address) return
  const loader = `<script>(() => {
  let load, shared
  const loadShared = () => (shared ??= load(${JSON.stringify(address)}).catch(error => {
    shared = undefined // lost on the way: the next late part tries again
    throw error
  }))
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    set: value => { load = value },
    get: () => load && (path => loadShared().then(() => load(path))),
  })
})()</script>`
  writeFileSync(file, page.replace(tag, loader))
}
