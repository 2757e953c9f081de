import { runInAction } from 'mobx'

/** A store that can be emptied: every collection of server records, and what behaves like one. */
interface Emptiable {
  reset(records: never[]): unknown
}

type ClassOf<Store> = new (records: never[]) => Store

interface Lifetime {
  /** The records belong to the session. */
  emptiedAtLogout?: true
  /** The records may still be read right after a logout; they go when somebody else signs in. */
  emptiedForOthers?: true
}

const emptiedAtLogout: (() => Emptiable)[] = []
const emptiedForOthers: (() => Emptiable)[] = []

/**
 * The accessor of the one instance of a store. The first call builds the instance (with no records yet); it
 * then lives until the app reloads, so a store that holds somebody's data must say when it is to be emptied.
 */
export function createSingleton<Store extends Emptiable>(
  StoreClass: ClassOf<Store>,
  lifetime: Lifetime,
): () => Store
export function createSingleton<Store extends object>(StoreClass: ClassOf<Store>): () => Store
export function createSingleton<Store extends Emptiable>(
  StoreClass: ClassOf<Store>,
  lifetime: Lifetime = {},
) {
  let instance: Store | undefined
  const accessor = () => (instance ??= new StoreClass([]))
  if (lifetime.emptiedAtLogout) emptiedAtLogout.push(accessor)
  if (lifetime.emptiedForOthers) emptiedForOthers.push(accessor)
  return accessor
}

/**
 * Empties the stores one after the other, and tells those who read them only when all are empty: most expect an
 * access wherever there is an employee. One store that fails must not leave the records of the person who has just
 * left in the others, so the failure is passed on only after the last of them.
 */
async function emptyAll(accessors: readonly (() => Emptiable)[]): Promise<void> {
  const resets = runInAction(() => accessors.map(async accessor => accessor().reset([])))
  for (const result of await Promise.allSettled(resets)) {
    if (result.status === 'rejected') throw result.reason
  }
}

export const resetAllSingletonCollections = (): Promise<void> => emptyAll(emptiedAtLogout)

let lastOwner: unknown

/** Tells who has signed in, before anything of theirs is fetched: nobody else's records may be left then. */
export async function takeOverStores(accessId: number | undefined): Promise<void> {
  if (lastOwner !== undefined && lastOwner !== accessId) await emptyAll(emptiedForOthers)
  lastOwner = accessId
}
