import { setTimeout as wait } from 'node:timers/promises'

/** One coming answer, decided beforehand. Without `path`, `method` and `operation` it takes the next call, whatever it is. */
export interface Fault {
  /** Without `/platform`; a closing `*` stands for whatever follows. */
  path?: string
  method?: string
  /** The name of a GraphQL operation. */
  operation?: string
  /** How many answers it decides; 1 unless given. */
  times?: number
  status?: number
  body?: unknown
  /** Milliseconds until the platform hears of it, unless the sender gives up before. Alone, the true answer follows. */
  delay?: number
  /** The platform never hears of it, and the connection breaks. */
  drop?: boolean
  /** Milliseconds to keep the answer back when everything is done: it may be out of date by then. */
  hold?: number
  /**
   * The platform does what it is asked, but the connection breaks before the answer is through; with a `status`, it breaks
   * down over the answer instead.
   */
  lose?: boolean
  /** The refusals in the payload of a GraphQL mutation: `[{ type, message }]` or `[{ field, messages }]`. */
  errors?: unknown[]
}

interface Arrival {
  path: string
  method: string
  operation?: string
}

export class Faults {
  private waiting: (Fault & { left: number })[] = []
  /** Let go on what a rule keeps waiting. */
  private late = new Set<() => void>()

  add(fault: Fault) {
    this.waiting.push({ ...fault, left: fault.times ?? 1 })
  }

  /** What a rule keeps waiting goes on at once. */
  clear() {
    this.waiting = []
    this.late.forEach(goOn => goOn())
    this.late.clear()
  }

  /** What a rule waits for keeps no process alive. */
  pause = (time: number) =>
    new Promise<void>(goOn => {
      this.late.add(goOn)
      void wait(time, undefined, { ref: false }).then(goOn)
    })

  /** The first rule that fits decides, and is used up by one. */
  take(arrival: Arrival): Fault | undefined {
    const fault = this.waiting.find(candidate => fits(candidate, arrival))
    if (fault) fault.left -= 1
    this.waiting = this.waiting.filter(({ left }) => left > 0)
    return fault
  }
}

function fits({ path, method, operation }: Fault, arrival: Arrival) {
  return (
    (path === undefined ||
      (path.endsWith('*') ? arrival.path.startsWith(path.slice(0, -1)) : arrival.path === path)) &&
    (method === undefined || method.toUpperCase() === arrival.method) &&
    (operation === undefined || operation === arrival.operation)
  )
}
