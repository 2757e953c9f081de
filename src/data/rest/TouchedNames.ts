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
  private hasLostAnswer = false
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

  /** A save was sent, and nobody knows whether the platform has it. */
  get isUnheard(): boolean {
    this.all()
    return this.hasLostAnswer
  }

  add(names: readonly PropertyKey[]): void {
    if (names.length > 0) this.change([...this.touches, ...names.map(name => [name, {}] as const)])
  }

  remove(names: readonly PropertyKey[]): void {
    this.hear(names, this.touches)
  }

  clear(): void {
    this.remove([...this.touches.keys()])
  }

  /** The answer to a save was lost: what was touched is to be sent again, also where somebody puts it back. */
  lose(): void {
    this.change(this.touches, true)
  }

  /** The platform has these as they were `then`: what was touched in between is still to be saved. */
  hear(names: readonly PropertyKey[], then: Touches): void {
    if (this.touches.size === 0 && !this.hasLostAnswer) return
    const left = [...this.touches].filter(([name, edit]) => !names.includes(name) || edit !== then.get(name))
    this.change(left, this.hasLostAnswer && left.length > 0)
  }

  private change(touches: Iterable<readonly [PropertyKey, object]>, hasLostAnswer = this.hasLostAnswer) {
    this.touches = new Map(touches)
    this.hasLostAnswer = hasLostAnswer
    this.atom?.reportChanged()
  }
}
