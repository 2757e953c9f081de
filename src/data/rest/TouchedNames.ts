import { createAtom, type IAtom } from 'mobx'

/** Each name with an object that stands for its latest edit: the next one of the same attribute is another. */
export type Touches = ReadonlyMap<PropertyKey, object>

const none: Touches = new Map()

/**
 * The names of what somebody has touched since the platform last answered. Comparing values could not tell: what was put
 * back reads like what nobody has touched.
 */
export class TouchedNames {
  private touches: Touches = none
  /** What was sent, and nobody knows whether the platform has it. */
  private unheard: readonly PropertyKey[] = []
  private atom?: IAtom

  /** Whoever reads them this way follows every change. */
  all(): Touches {
    this.atom ??= createAtom('touched')
    this.atom.reportObserved()
    return this.touches
  }

  has(name: PropertyKey): boolean {
    return this.all().has(name)
  }

  /** The same for those who change the record, and follow nothing. */
  peek(): Touches {
    return this.touches
  }

  isUnheard(name: PropertyKey): boolean {
    this.all()
    return this.unheard.includes(name)
  }

  add(names: readonly PropertyKey[]): void {
    if (names.length > 0) this.change([...this.touches, ...names.map(name => [name, {}] as const)])
  }

  remove(names: readonly PropertyKey[]): void {
    this.hear(names, this.touches)
  }

  clear(): void {
    this.change([], [])
  }

  /** The answer to a save of these was lost: they are to be sent again, also where somebody puts them back. */
  lose(names: readonly PropertyKey[] = [...this.touches.keys()]): void {
    this.change(this.touches, [...this.unheard, ...names])
  }

  /** The platform has these as they were `then`: what was touched in between is still to be saved. */
  hear(names: readonly PropertyKey[], then: Touches): void {
    if (this.touches.size === 0 && this.unheard.length === 0) return
    const isLeft = (name: PropertyKey) => !names.includes(name) || this.touches.get(name) !== then.get(name)
    this.change(
      [...this.touches].filter(([name]) => isLeft(name)),
      this.unheard.filter(isLeft),
    )
  }

  private change(touches: Iterable<readonly [PropertyKey, object]>, unheard = this.unheard) {
    this.touches = new Map(touches)
    this.unheard = unheard
    this.atom?.reportChanged()
  }
}
