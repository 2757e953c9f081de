/** A store that can be emptied: every collection of server records, and what behaves like one. */
interface Emptiable {
  reset(records: never[]): unknown
}

type ClassOf<Store> = new (records: never[]) => Store

const emptiedAtLogout: (() => Emptiable)[] = []

/**
 * The accessor of the one instance of a store. The first call builds the instance (with no records yet); it
 * then lives until the app reloads, so a store that holds somebody's data must ask to be emptied at logout.
 */
export function createSingleton<Store extends Emptiable>(
  StoreClass: ClassOf<Store>,
  options: { emptiedAtLogout: true },
): () => Store
export function createSingleton<Store extends object>(
  StoreClass: ClassOf<Store>,
  options?: { emptiedAtLogout?: false },
): () => Store
export function createSingleton<Store extends Emptiable>(
  StoreClass: ClassOf<Store>,
  options: { emptiedAtLogout?: boolean } = {},
) {
  let instance: Store | undefined
  const accessor = () => (instance ??= new StoreClass([]))
  if (options.emptiedAtLogout) emptiedAtLogout.push(accessor)
  return accessor
}

/**
 * Empties every store that asked for it, one after the other. One that fails must not leave the records of the
 * person who has just left in the others, so the failure is passed on only after the last of them.
 */
export async function resetAllSingletonCollections(): Promise<void> {
  const failures: unknown[] = []
  for (const accessor of emptiedAtLogout) {
    try {
      await accessor().reset([])
    } catch (error) {
      failures.push(error)
    }
  }
  if (failures.length > 0) throw failures[0]
}
