import { createAtom, type IAtom } from 'mobx'

interface Touch {
  /** Stands for what somebody has written, if anybody has. The next edit of the same attribute is another. */
  readonly edit?: object
  /** A save has carried the attribute, and nobody knows whether that has arrived. */
  readonly isUnheard: boolean
}

export type Touches = ReadonlyMap<PropertyKey, Touch>

const none: Touches = new Map()

/**
 * The names of what somebody has touched since the platform last answered. Comparing values could not tell: what was put
 * back reads like what nobody has touched.
 */
export class TouchedNames {
  private touches: Touches = none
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

  add(names: readonly PropertyKey[]): void {
    this.change(names, known => ({ edit: {}, isUnheard: known?.isUnheard ?? false }))
  }

  remove(names: readonly PropertyKey[]): void {
    if (this.touches.size > 0) this.change(names, () => undefined)
  }

  clear(): void {
    this.remove([...this.touches.keys()])
  }

  /** A save of these was sent, and its answer was lost. */
  lose(names: readonly PropertyKey[]): void {
    this.change(names, known => ({ edit: known?.edit, isUnheard: true }))
  }

  /** The platform has these as they were `then`: what was touched in between is still to be saved. */
  hear(names: readonly PropertyKey[], then: Touches): void {
    if (this.touches.size === 0) return
    this.change(names, (known, name) =>
      !known || known.edit === then.get(name)?.edit ? undefined : { ...known, isUnheard: false },
    )
  }

  private change(
    names: readonly PropertyKey[],
    next: (known: Touch | undefined, name: PropertyKey) => Touch | undefined,
  ) {
    if (names.length === 0) return
    const touches = new Map(this.touches)
    for (const name of names) {
      const touch = next(touches.get(name), name)
      if (touch) touches.set(name, touch)
      else touches.delete(name)
    }
    this.touches = touches
    this.atom?.reportChanged()
  }
}
