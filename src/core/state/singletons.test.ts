/*
 * Checks that a store is built once and emptied at the right moment: at logout, or when a
 * different access signs in. The tests share the module's registration lists and last owner, so a
 * store registered in one test is emptied again by later ones, and their order matters.
 */
import { autorun, observable, runInAction } from 'mobx'

import { createSingleton, resetAllSingletonCollections, takeOverStores } from '.'

class Records {
  constructor(public records: unknown[]) {}

  reset(records: never[]) {
    this.records = records
  }
}

test('a store is built once, without records', () => {
  const accessor = createSingleton(Records)
  expect(accessor().records).toEqual([])
  expect(accessor()).toBe(accessor())
})

test('whoever reads two stores of the session sees both full or both empty', async () => {
  class Followed {
    private readonly records = observable.array(['hers'])

    get isEmpty() {
      return this.records.length === 0
    }

    reset() {
      runInAction(() => this.records.clear())
    }
  }
  const accesses = createSingleton(Followed, { emptiedAtLogout: true })
  const employees = createSingleton(Followed, { emptiedAtLogout: true })
  const seen: boolean[][] = []
  // One action surrounds all the resets and holds this reaction back, so no run sees [true, false]
  // between the two stores.
  const stop = autorun(() => seen.push([accesses().isEmpty, employees().isEmpty]))
  await resetAllSingletonCollections()
  stop()
  expect(seen).toEqual([
    [false, false],
    [true, true],
  ])
})

test('logout empties the stores that asked for it, also after one that fails', async () => {
  class Broken extends Records {
    override reset() {
      throw new Error('no reset')
    }
  }
  // Registered first, so its throw comes before the reset of the store below, which must still be
  // emptied.
  createSingleton(Broken, { emptiedAtLogout: true })
  const emptied = createSingleton(Records, { emptiedAtLogout: true })
  const kept = createSingleton(Records)
  emptied().records = ['hers']
  kept().records = ['ours']

  await expect(resetAllSingletonCollections()).rejects.toThrow('no reset')
  expect(emptied().records).toEqual([])
  expect(kept().records).toEqual(['ours'])
})

test('a store that outlives the logout is emptied when somebody else signs in, not before', async () => {
  const rights = createSingleton(Records, { emptiedForOthers: true })
  // No owner is known yet, so this only remembers 1; the change to 2 further down is what empties.
  await takeOverStores(1)
  rights().records = ['hers']

  await takeOverStores(1)
  expect(rights().records).toEqual(['hers'])
  await takeOverStores(2)
  expect(rights().records).toEqual([])
})
