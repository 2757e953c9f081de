import { randomBytes } from 'node:crypto'
import { Clock } from './clock'
import type { PolicyRule } from './domain'
import { Faults } from './faults'
import { RequestLog } from './requestLog'
import { Signer } from './signer'

type Seed<T> = (platform: Platform) => T

/** One running platform: its clock, its memory, and what the control calls steer. Several can live in one process. */
export class Platform {
  readonly clock = new Clock()
  readonly faults = new Faults()
  readonly log = new RequestLog()
  readonly signer = new Signer(randomBytes(32))

  constructor(readonly policies: ReadonlyMap<string, PolicyRule> = new Map()) {}

  private memory = new Map<Seed<unknown>, unknown>()
  private seeding = new Set<Seed<unknown>>()
  private startedAt = new Date()

  /** So that state accessors take a platform and a call alike. */
  get platform() {
    return this
  }

  /** While a domain lays out its seeds it is still the moment of the last reset, however late it is asked. */
  now() {
    return this.seeding.size > 0 ? this.startedAt : this.clock.now()
  }

  /** What a domain remembers: seeded when it is first asked for, kept until the next reset. */
  remember<T>(seed: Seed<T>): T {
    if (!this.memory.has(seed)) {
      if (this.seeding.has(seed))
        throw new Error('Two domains need each other for their seeds: let one of them wait')
      this.seeding.add(seed)
      try {
        this.memory.set(seed, seed(this))
      } finally {
        this.seeding.delete(seed)
      }
    }
    return this.memory.get(seed) as T
  }

  /** Back to the seeds, which are laid out around `now`, the real time unless a test says otherwise. */
  reset(now?: Date) {
    this.memory.clear()
    this.faults.clear()
    this.log.clear()
    this.clock.reset()
    if (now) this.clock.set(now)
    this.startedAt = this.clock.now()
  }
}

/**
 * A domain's state: `export const attendance = defineState(platform => ({ shifts: new Table<Shift>(500) }))`, read
 * with `attendance(call).shifts`.
 */
export const defineState =
  <T>(seed: Seed<T>) =>
  (from: { platform: Platform }): T =>
    from.platform.remember(seed)
