import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const SHARED_SCRIPT = /<script src="([^"]*__common-[^"]*\.js)" defer><\/script>/

/** How the bundler writes a module: its code, its number, and the numbers of those that it needs. */
const MODULE = /,(\d+),(\[[\d,]*\]|\{"0":.*\})\);?$/gm
const EXPORTED = /defineProperty\(\w+,"(\w+)"/g

function readModules(code: string) {
  return [...code.matchAll(MODULE)].map(([, id, list = '[]']) => {
    const { paths = {}, ...needed } = JSON.parse(list) as { paths?: Record<string, string> } & Record<
      string,
      number
    >
    return { id: Number(id), needed: Object.values(needed), late: Object.keys(paths).map(Number) }
  })
}

/**
 * Finds modules that the first scripts need from the shared script, by their numbers. The bundler takes that script for
 * loaded, but `loadSharedScriptsLate` has it come later: until then, the app would break there.
 */
export function findUnreachable(firstScripts: string): number[] {
  const modules = readModules(firstScripts)
  const there = new Set(modules.map(({ id }) => id))
  const unreachable = modules.flatMap(({ needed, late }) =>
    needed.filter(id => !there.has(id) && !late.includes(id)),
  )
  return [...new Set(unreachable)]
}

/** Says what is wrong with a build whose first scripts need the shared one. */
export function checkFirstScripts(folder: string): string | undefined {
  const scripts = join(folder, '_expo/static/js/web')
  const read = (names: RegExp) =>
    readdirSync(scripts)
      .filter(name => names.test(name))
      .map(name => readFileSync(join(scripts, name), 'utf8'))
      .join('\n')
  const unreachable = findUnreachable(read(/^(entry|__expo-metro-runtime)-.*\.js$/))
  if (unreachable.length === 0) return undefined
  const shared = read(/^__common-.*\.js$/).split('\n')
  const names = unreachable.map(id => {
    const code = shared.find(line => new RegExp(`,${id},[[{][^;]*\\);?$`).test(line)) ?? ''
    return [...code.matchAll(EXPORTED)].map(([, name]) => name).join(', ') || `module ${id}`
  })
  return (
    'What the app loads first asks late for something that other late parts share, and would not find it. ' +
    `Import it as usual there, or load it late in one place only:\n${names.join('\n')}`
  )
}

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
