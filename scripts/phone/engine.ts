import { createContext, runInContext, type Context } from 'node:vm'

/** What Node has and the phone's engine lacks. The app brings its own where it needs one. */
const LACKING = {
  'Array.prototype': ['toSorted'],
  Array: ['fromAsync'],
  Object: ['groupBy'],
  Map: ['groupBy'],
  Intl: [
    ...['DisplayNames', 'DurationFormat', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat'],
    ...['Segmenter', 'supportedValuesOf'],
  ],
  globalThis: ['FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'WebAssembly'],
  'Object.getPrototypeOf(Object.getPrototypeOf([].values()))': [
    ...['drop', 'every', 'filter', 'find', 'flatMap', 'forEach', 'map', 'reduce', 'some', 'take', 'toArray'],
  ],
}

/** An engine that can do no more than a phone's. It knows nothing of Node. */
export function createEngine(globals: object): Context {
  const engine = createContext(globals)
  for (const [owner, names] of Object.entries(LACKING))
    for (const name of names) runInContext(`delete (${owner}).${name}`, engine)
  return engine
}
