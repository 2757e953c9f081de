import { readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { runInContext } from 'node:vm'
import { buildSync } from 'esbuild'
import { moveDate, toTestDay } from '~/e2e/harness/testDay'
import { createEngine } from './engine'
import type { Hand } from './inside/hand'
import type { Host } from './inside/host'
import { ask, keepCookie, readCookies } from './internet'
import type { Memory } from './memory'
import type { NativeFunctions } from './nativeFunctions'

interface PhoneOptions {
  /** The app's script, as it lies in the package. */
  script: string
  /** The app's config, which lies beside it. */
  config: object
  functions: NativeFunctions
  memory: Memory
  /** Opens the app in place of its icon. */
  link?: string
  /** Told of everything that must not happen on a phone. */
  onFailure: (text: string) => void
}

export type Phone = ReturnType<typeof startPhone>

/** The system below the app runs in the same engine, so that both have the same idea of an array or an error. */
const bundleInside = () =>
  buildSync({ entryPoints: [join(__dirname, 'inside/index.ts')], bundle: true, write: false, format: 'iife' })
    .outputFiles[0]?.text ?? ''

/** Starts the app on a phone that isn't there, and gives the hand that uses it. */
export function startPhone({ script, config, functions, memory, link, onFailure }: PhoneOptions) {
  const code = readFileSync(script, 'utf8')
  const lines = code.split('\n')
  let isOn = true
  const host: Host = {
    functions,
    memory,
    config: JSON.stringify(config),
    link: link ?? null,
    now: () => performance.now(),
    startTimer: (action, delay, isRepeated) =>
      Number((isRepeated ? setInterval : setTimeout)(() => isOn && action(), delay)),
    stopTimer: id => clearTimeout(id),
    ask: question => ask(memory, question),
    readCookies: address => readCookies(memory, address),
    keepCookie: (address, text) => keepCookie(memory, address, text),
    toText: bytes => Buffer.from(bytes).toString(),
    toBytes: text => Buffer.from(text),
    isCalledHere(name, stack) {
      const [, line, column] = new RegExp(`${basename(script)}:(\\d+):(\\d+)`).exec(stack) ?? []
      const rest = lines[Number(line) - 1]?.slice(Number(column) - 1) ?? '' // sometimes from the dot on
      return rest.replace(/^\./, '').startsWith(`${name}(`)
    },
    log: text => process.env.LOG && console.log(text),
    fail: (what, error) => onFailure(error === undefined ? what : `${what}: ${tell(error)}`),
  }
  const engine = createEngine({ host, atob, btoa })
  runInContext(`(${moveDate})(${toTestDay})`, engine)
  runInContext(bundleInside(), engine, { filename: 'phone.js' })
  runInContext(code, engine, { filename: script })
  const { hand } = engine as unknown as { hand: Hand }
  hand.open()
  return {
    ...hand,
    /** Ends the app; what it has stored stays in the memory. */
    close() {
      isOn = false
    },
  }
}

/** The error and where in the app it was thrown. */
export const tell = (error: unknown) => {
  const [text, ...places] = String((error as Error)?.stack ?? error).split(/\n(?= +at )/)
  return [text, ...places.filter(place => !place.includes('phone.js')).slice(0, 8)].join('\n')
}
