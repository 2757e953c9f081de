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
  private anyway: readonly PropertyKey[] = []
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

  goesAnyway(name: PropertyKey): boolean {
    this.all()
    return this.anyway.includes(name)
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

  /**
   * The next save sends these even if they read as the platform last had them: it may have something else by now, as after a
   * lost answer.
   */
  sendAnyway(names: readonly PropertyKey[] = [...this.touches.keys()]): void {
    this.change(this.touches, [...this.anyway, ...names])
  }

  /** The platform has these as they were `then`: what was touched in between is still to be saved. */
  hear(names: readonly PropertyKey[], then: Touches): void {
    if (this.touches.size === 0 && this.anyway.length === 0) return
    const isLeft = (name: PropertyKey) => !names.includes(name) || this.touches.get(name) !== then.get(name)
    this.change(
      [...this.touches].filter(([name]) => isLeft(name)),
      this.anyway.filter(isLeft),
    )
  }

  private change(touches: Iterable<readonly [PropertyKey, object]>, anyway = this.anyway) {
    this.touches = new Map(touches)
    this.anyway = anyway
    this.atom?.reportChanged()
  }
}
