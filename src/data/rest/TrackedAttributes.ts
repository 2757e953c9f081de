import { comparer, createAtom, runInAction, type IAtom } from 'mobx'

/** The names of a record's attributes. The compiler knows no exact objects, hence the cast. */
export function namesOf<Attributes extends object>(attributes: Partial<Attributes>): (keyof Attributes)[] {
  return Object.keys(attributes) as (keyof Attributes)[]
}

export const isSameValue = comparer.structural

/**
 * A record's attributes, observable one by one. A list of a thousand people has some forty thousand of them and
 * screens read a handful, so one is observed only from its first reading on.
 */
export class TrackedAttributes<Attributes extends object> {
  private readonly atoms = new Map<PropertyKey, IAtom>()
  private readonly whole = createAtom('attributes')

  constructor(private values: Partial<Attributes>) {}

  get<Name extends keyof Attributes>(name: Name): Attributes[Name] | undefined {
    this.atomOf(name).reportObserved()
    return this.values[name]
  }

  /** All attributes. Whoever reads them this way follows every change. */
  all(): Partial<Attributes> {
    this.whole.reportObserved()
    return this.values
  }

  /** Puts the given attributes in place of the present ones and tells only those who read what has changed. */
  replace(next: Partial<Attributes>) {
    const previous = this.values
    const changed = namesOf({ ...previous, ...next }).filter(name => !isSameValue(previous[name], next[name]))
    this.values = next
    if (changed.length === 0) return
    runInAction(() => {
      this.whole.reportChanged()
      for (const name of changed) this.atoms.get(name)?.reportChanged()
    })
  }

  private atomOf(name: PropertyKey): IAtom {
    const known = this.atoms.get(name)
    if (known) return known
    const atom = createAtom(String(name))
    this.atoms.set(name, atom)
    return atom
  }
}
