import { comparer, createAtom, runInAction, type IAtom } from 'mobx'

/** The names of a record's attributes. The compiler knows no exact objects, hence the cast. */
export function namesOf<Attributes extends object>(attributes: Partial<Attributes>): (keyof Attributes)[] {
  return Object.keys(attributes) as (keyof Attributes)[]
}

export function pick<Attributes extends object>(
  attributes: Partial<Attributes>,
  names: (keyof Attributes)[],
): Partial<Attributes> {
  const picked: Partial<Attributes> = {}
  for (const name of names) picked[name] = attributes[name]
  return picked
}

export const omit = <Attributes extends object>(
  attributes: Partial<Attributes>,
  names: ReadonlyMap<PropertyKey, unknown>,
): Partial<Attributes> =>
  names.size === 0
    ? attributes
    : pick(
        attributes,
        namesOf(attributes).filter(name => !names.has(name)),
      )

/** Whether two attributes hold the same, lists and objects compared by their content. */
export const isSameValue = (one: unknown, other: unknown): boolean =>
  Object.is(one, other) ||
  (typeof one === 'object' && typeof other === 'object' && comparer.structural(one, other))

/**
 * A record's attributes, observable one by one. A list of a thousand people has some forty thousand of them and
 * screens read a handful, so one is observed only from its first reading on. The values are never changed in
 * place, and so may be shared.
 */
export class TrackedAttributes<Attributes extends object> {
  private atoms?: Map<PropertyKey, IAtom>
  private whole?: IAtom

  constructor(private values: Partial<Attributes>) {}

  get<Name extends keyof Attributes>(name: Name): Attributes[Name] | undefined {
    this.atomOf(name).reportObserved()
    return this.values[name]
  }

  /** All attributes. Whoever reads them this way follows every change. */
  all(): Readonly<Partial<Attributes>> {
    this.whole ??= createAtom('attributes')
    this.whole.reportObserved()
    return this.values
  }

  /** The same for those who change the record, and follow nothing. */
  peek(): Readonly<Partial<Attributes>> {
    return this.values
  }

  /** Lays the given attributes over the present ones. Returns the names of those that have changed. */
  assign(attributes: Partial<Attributes>): readonly PropertyKey[] {
    const changed = namesOf(attributes).filter(name => !isSameValue(this.values[name], attributes[name]))
    if (changed.length > 0) this.update({ ...this.values, ...attributes }, changed)
    return changed
  }

  /** Puts the given attributes in place of the present ones. */
  replace(next: Partial<Attributes>): void {
    const names = namesOf({ ...this.values, ...next })
    this.update(
      next,
      names.filter(name => !isSameValue(this.values[name], next[name])),
    )
  }

  /** Takes the values as they are and tells those who read what has changed. */
  update(values: Partial<Attributes>, changed: readonly PropertyKey[]): void {
    this.values = values
    if (changed.length === 0) return
    runInAction(() => {
      this.whole?.reportChanged()
      for (const name of changed) this.atoms?.get(name)?.reportChanged()
    })
  }

  private atomOf(name: PropertyKey): IAtom {
    this.atoms ??= new Map()
    const known = this.atoms.get(name)
    if (known) return known
    const atom = createAtom(String(name))
    this.atoms.set(name, atom)
    return atom
  }
}
