/*
 * Tests the flags of the platform, those switched on a device and those a device draws by chance.
 * The first two meet in enabledFeatureFlags, which joins both lists, so most cases fill
 * featureStore, let the editable store read its stored values and then compare the result. The
 * sampled flags depend only on fast storage and a mocked Math.random.
 */
import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import {
  fastStorage,
  getFeatureFlags,
  getFromAsyncStorage,
  setFeatureFlags,
  setStorageOwner,
} from '@/core/storage'
import { CacheableCollection } from '@/data/rest'
import { fakePlatform } from '@/data/rest/testing/fakePlatform'

import {
  editableFeatureFlagsStore,
  enabledFeatureFlags,
  enabledFeatureFlagsWithSampling,
  featureStore,
  hasFeature,
  hasFFWithSampling,
  useHasFFWithSampling,
} from '.'

const goals = 'dev_mobile_goals'
const contracts = 'dev_mobile_contracts'

beforeEach(async () => {
  setStorageOwner(() => 7)
  await setFeatureFlags([])
  // The store is a singleton, so values from the test before would still count as switched on.
  editableFeatureFlagsStore().updateValues([])
  featureStore().reset([
    { id: goals, enabled: false },
    { id: 'payroll', enabled: false },
    { id: contracts, enabled: true },
  ])
})

test('a device can switch a flag on, never off, and only one that the platform lists and lets it', async () => {
  await setFeatureFlags([
    { id: goals, enabled: true },
    { id: contracts, enabled: false },
    { id: 'payroll', enabled: true },
    { id: 'mobile_gone', enabled: true },
  ])
  expect(hasFeature(goals)).toBe(false) // until the device's own values have been read
  await editableFeatureFlagsStore().initialize()

  // goals is on through the device and contracts through the platform, whose flag the device's
  // false cannot remove. payroll lacks 'mobile' in its id, and mobile_gone is not listed by the
  // platform.
  expect([goals, contracts, 'payroll', 'mobile_gone'].map(hasFeature)).toEqual([true, true, false, false])
  const values = [
    { id: goals, enabled: true },
    { id: contracts, enabled: false },
  ]
  expect(editableFeatureFlagsStore().editableFeatures).toEqual(values)
  expect(await getFeatureFlags()).toEqual(values)

  editableFeatureFlagsStore().resetValues()
  // After the reset the device holds a copy of the platform's values, so contracts is on in both
  // lists and stands twice.
  expect(enabledFeatureFlags()).toEqual([contracts, contracts])
  featureStore().reset([])
  // The device's copy stays in memory until the values are next initialized or updated.
  expect(enabledFeatureFlags()).toEqual([contracts])
})

test('what the platform switches off is off again, wherever it was on', async () => {
  const store = editableFeatureFlagsStore()
  await store.initialize()
  // Values equal to the platform's are not stored. A stored true for contracts would be laid over
  // the platform's later false and keep the flag on.
  expect(await getFeatureFlags()).toEqual([])
  featureStore().reset([{ id: contracts, enabled: false }])
  await store.initialize()
  expect(hasFeature(contracts)).toBe(false)
})

test('a changed order is a change, the same list is none', async () => {
  const [first, second] = [
    { id: goals, enabled: true },
    { id: contracts, enabled: true },
  ]
  const store = editableFeatureFlagsStore()
  store.updateValues([first, second])
  const values = store.values
  store.updateValues([{ ...first }, { ...second }])
  // The same array shows that updateValues returned early, since equal content gives equal JSON.
  expect(store.values).toBe(values)
  store.updateValues([second, first])
  expect(store.values).toEqual([second, first])
})

test('the response cache follows its flag', async () => {
  fakePlatform({ 'GET /': [{ id: 1 }] })
  const collection = new CacheableCollection()
  const isKept = async () => {
    await collection.fetch()
    return (await getFromAsyncStorage(collection.fetchCacheKey())) !== null
  }
  expect(await isKept()).toBe(false)
  // The cache switch is a function that looks the flag up when asked, so the collection made
  // earlier follows it too.
  featureStore().add({ id: 'dev_mobile_mobx_cache', enabled: true })
  expect(await isKept()).toBe(true)
})

describe('flags that a device draws for itself', () => {
  const draw = jest.spyOn(Math, 'random')
  const Decision = () => <Text>{String(useHasFFWithSampling('graphql_persistence'))}</Text>

  beforeEach(() => {
    draw.mockClear()
    // Decisions live in this storage; without clearing it, the second case would read the first
    // one's and never draw.
    fastStorage.clearAll()
  })

  // The rate is 0.5 and the comparison is strict: 0.49 is on, exactly 0.5 is off.
  test.each([
    [0.49, true, ['sampling_feature_flags.graphql_persistence']],
    [0.5, false, []],
  ])('%d gives %s, once', (drawn, isOn, enabled) => {
    draw.mockReturnValue(drawn)
    expect(hasFFWithSampling('graphql_persistence')).toBe(isOn)
    expect(enabledFeatureFlagsWithSampling()).toEqual(enabled)
    // The second question finds the stored decision, also when that is false.
    expect(draw).toHaveBeenCalledTimes(1)
  })

  test('a screen that asks first has the decision drawn, and shows it', async () => {
    draw.mockReturnValue(0.1)
    await render(<Decision />)
    // The first render shows 'undefined'; the effect then draws, and the storage listener renders
    // the decision.
    expect(await screen.findByText('true')).toBeVisible()
    expect(hasFFWithSampling('graphql_persistence')).toBe(true)
  })
})
