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

test('logout empties the stores that asked for it, also after one that fails', async () => {
  class Broken extends Records {
    override reset() {
      throw new Error('no reset')
    }
  }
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
  await takeOverStores(1)
  rights().records = ['hers']

  await takeOverStores(1)
  expect(rights().records).toEqual(['hers'])
  await takeOverStores(2)
  expect(rights().records).toEqual([])
})
