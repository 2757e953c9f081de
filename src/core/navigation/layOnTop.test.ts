import { type ParamListBase, type StackNavigationState, StackRouter } from 'expo-router/react-navigation'

import { goBackToList, layOnTop } from './layOnTop'
import { ROUTES } from './routes'

const { expensablesScreen: list, expensableFormScreen: form, expensableAddGroupFormScreen: picker } = ROUTES

/** "List Form-1 Form-2+": an id behind the name, and "+" for what a link has laid there. */
const names = { List: list, Form: form, Picker: picker, Group: ROUTES.expensableGroupDetailScreen }
const read = (text: string): StackNavigationState<ParamListBase> => {
  const routes = text.split(' ').map(word => {
    const [, name = '', id, laid] = /^(\w+?)(?:-(\d+))?(\+)?$/.exec(word) ?? []
    const params = id ? { expensableId: Number(id), typed: `in ${id}` } : undefined
    return { key: word, name: names[name as keyof typeof names], params, ...(laid && { path: 'laid' }) }
  })
  const routeNames = Object.values(names)
  const index = routes.length - 1
  return { stale: false, type: 'stack', key: 's', index, routeNames, routes, preloadedRoutes: [] }
}
const write = (routes: readonly { name: string; params?: object; path?: string }[]) =>
  routes
    .map(({ name, params, path }) => {
      const word = Object.entries(names).find(([, each]) => each === name)?.[0]
      const id = (params as { expensableId?: number } | undefined)?.expensableId
      return `${word}${id === undefined ? '' : `-${id}`}${path ? '+' : ''}`
    })
    .join(' ')

const toForm = (id: string) => ({ name: form, params: { expensableId: id }, record: 'expensableId' })
const toList = { name: list }

test.each([
  ['a form over another one', 'List Form-1', toForm('2'), 'List Form-1 Form-2+'],
  ['a form over a new one', 'List Form', toForm('2'), 'List Form Form-2+'],
  ['an open form from below', 'List Form-1 Form-2+ Form-3+', toForm('1'), 'List Form-2+ Form-3+ Form-1+'],
  ['the form in front', 'List Form-1', toForm('1'), 'List Form-1'],
  [
    'a form without its pickers',
    'List Form-1 Picker Form-2+ Picker',
    toForm('1'),
    'List Form-2+ Picker Form-1+',
  ],
  ['the list in front', 'List', toList, 'List'],
  ['a second list over a form', 'List Form-1', toList, 'List Form-1 List+'],
  ['the second list, and no third', 'List Form-1 List+ Form-2', toList, 'List Form-1 Form-2+ List+'],
  [
    'a form again, and leaves what was opened from it where it lay',
    'List Form-1 Form-2+ Group',
    toForm('2'),
    'List Form-1 Group+ Form-2+',
  ],
])('a link brings %s', (_, open, link, expected) => {
  const state = read(open)
  const routes = layOnTop(state, link).payload?.routes ?? []
  expect(write(routes)).toBe(expected)
  const kept = state.routes.find(({ name, params }) => name === form && link.name === form && params)
  if (expected.endsWith('Form-1+'))
    expect(routes.at(-1)).toMatchObject({ key: kept?.key, params: kept?.params })
})

test.each([
  ['over what was opened from it, to the month it showed', 'List-5 Group Form-1', 'List-5'],
  ['over what a link has laid on it', 'List Form-1+ Picker', 'List'],
  ['no further than to what a link lies over', 'List Form-1 Group+ Picker', 'List Form-1'],
  ['no further than to what the last link lies over', 'List Form-1 Form-2+ Form-3+', 'List Form-1 Form-2+'],
  ['to the nearest one', 'List Form-1 List+ Group', 'List Form-1 List+'],
  ['away from a second one', 'List Form-1 List+', 'List Form-1'],
  ['to the first one, once nothing lies between', 'List-5 List-6+', 'List-5'],
  ['nowhere from the only one', 'List-5', 'List-5'],
])('back to a list leads %s', (_, open, expected) => {
  const state = read(open)
  const options = { routeNames: state.routeNames, routeParamList: {}, routeGetIdList: {} }
  const { routes = [] } = StackRouter({}).getStateForAction(state, goBackToList(state, list), options) ?? {}
  expect(write(routes)).toBe(expected)
})
