import type { NavigationState } from 'expo-router/react-navigation'

import { goBackToList, layOnTop } from './layOnTop'
import { ROUTES } from './routes'

const { expensablesScreen: list, expensableFormScreen: form, expensableAddGroupFormScreen: picker } = ROUTES

/** "List Form-1 Form-2+": an id behind the name, and "+" for what a link has laid there. */
const names = { List: list, Form: form, Picker: picker, Group: ROUTES.expensableGroupDetailScreen }
const read = (text: string) => {
  const routes = text.split(' ').map(word => {
    const [, name = '', id, laid] = /^(\w+?)(?:-(\d+))?(\+)?$/.exec(word) ?? []
    const params = id ? { expensableId: Number(id), typed: `in ${id}` } : undefined
    return { key: word, name: names[name as keyof typeof names], params, ...(laid && { path: 'laid' }) }
  })
  return { stale: false, type: 'stack', key: 's', index: routes.length - 1, routeNames: [], routes } as const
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
  const routes = layOnTop(state as unknown as NavigationState, link).payload?.routes ?? []
  expect(write(routes)).toBe(expected)
  const kept = state.routes.find(({ name, params }) => name === form && link.name === form && params)
  if (expected.endsWith('Form-1+'))
    expect(routes.at(-1)).toMatchObject({ key: kept?.key, params: kept?.params })
})

test.each([
  ['over what was opened from it', 'List Group Form-1', 'POP_TO'],
  ['over what a link has laid on it', 'List Form-1+ Picker', 'POP_TO'],
  ['no further than to what a link lies over', 'List Form-1 Group+ Picker', 2],
  ['no further than to what the last link lies over', 'List Form-1 Form-2+ Form-3+', 1],
  ['to the nearest one', 'List Form-1 List+ Group', 'POP_TO'],
])('back to a list leads %s', (_, open, expected) => {
  const action = goBackToList(read(open), list)
  expect(action.type === 'POP' ? action.payload.count : action.type).toBe(expected)
})
