/*
 * Writes navigation stacks as short texts and checks what becomes of them when a link brings a
 * page (layOnTop) and on the way back to a list (goBackToList). `read` turns a text into a stack
 * state, and `write` turns the resulting routes into text again. Before layOnTop is asked, `draw`
 * has to mount the hook by which pages say whether they must stay.
 */
import { renderHook } from '@testing-library/react-native'
import {
  type NavigationState,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
} from 'expo-router/react-navigation'
import { createElement, type PropsWithChildren } from 'react'

import { goBackToList, layOnTop } from './layOnTop'
import { NavigationRouteContext } from './routerInternals'
import { ROUTES } from './routes'
import { useStayOpen } from './useStayOpen'

const { expensablesScreen: list, expensableFormScreen: form } = ROUTES

/** Each can be told by its word, and those that say by themselves whether they have to stay. */
const names = {
  List: list,
  Form: form,
  Picker: ROUTES.expensableAddGroupFormScreen,
  Receipt: ROUTES.expensablePreviewscreen,
  Group: ROUTES.expensableGroupDetailScreen,
}
const speaking: readonly string[] = [form, names.Picker, names.Receipt]

/**
 * "List Form-1* Form-2+": an id behind the name; "*" for what is written there; "+" for what a link has opened, and "~" for
 * what has taken the place of such a page.
 */
const read = (text: string): StackNavigationState<ParamListBase> => {
  // In "Form-2+*" the name is Form and the id 2. The whole word becomes the route's key, so no
  // word may occur twice in one text.
  const routes = text.split(' ').map(word => {
    const [, shortName = '', id] = /^(\w+?)(?:-(\d+))?[+~*]*$/.exec(word) ?? []
    const name = names[shortName as keyof typeof names]
    // The id is a number here but a string in `toForm`, so 1 and "1" have to count as the same
    // record. `typed` shows whether a form keeps its parameters.
    const params = id ? { expensableId: Number(id), typed: `in ${id}` } : undefined
    // A link's page has a path equal to its name; "~" gets one that differs, and the rest get
    // none.
    const path = word.includes('+') ? name : 'Replaced'
    return { key: word, name, params, ...(/[+~]/.test(word) && { path }) }
  })
  const routeNames = Object.values(names)
  const index = routes.length - 1
  return { stale: false, type: 'stack', key: 's', index, routeNames, routes, preloadedRoutes: [] }
}
type Page = Partial<NavigationState['routes'][number]>
const write = (routes: readonly Page[]) =>
  routes
    .map(({ key, name, params, path }) => {
      // A page kept from `read` still has its word as its key, marks included. A new one has no
      // key yet and is spelled out from its name, id and path.
      if (key) return key
      const word = Object.entries(names).find(([, each]) => each === name)?.[0]
      const id = (params as { expensableId?: string } | undefined)?.expensableId
      return `${word}${id === undefined ? '' : `-${id}`}${path === name ? '+' : ''}`
    })
    .join(' ')

/** Lets the pages say what they say while they are open. */
const draw = async ({ routes }: NavigationState) => {
  for (const route of routes.filter(({ name }) => speaking.includes(name))) {
    // No navigator runs here, so the hook is given its page's route through the context.
    const wrapper = ({ children }: PropsWithChildren) =>
      createElement(NavigationRouteContext.Provider, { value: route }, children)
    await renderHook(() => useStayOpen(route.key.includes('*')), { wrapper })
  }
}

/**
 * `record` names the parameter that tells one form from another.
 */
const toForm = (id: string) => ({ name: form, params: { expensableId: id }, record: 'expensableId' })
const toList = { name: list }

// A form is fetched from below when nothing above it has to stay. "Form-2+*" stays for what is
// written there, and Group because people opened it and it says nothing of itself; then the form
// is laid on top a second time. For a list, "List Form-1" gets a second one, but from "Form-2" the
// way leads back to the "List+" below it.
test.each([
  ['a form over another one', 'List Form-1', toForm('2'), 'List Form-1 Form-2+'],
  ['a form over a new one', 'List Form*', toForm('2'), 'List Form* Form-2+'],
  ['the form in front', 'List Form-1', toForm('1'), 'List Form-1'],
  ['a form from below what links have opened', 'List Form-1* Form-2+ List+', toForm('1'), 'List Form-1*'],
  ['a form from below its receipt', 'List Form-1* Receipt', toForm('1'), 'List Form-1*'],
  ['a form from below a choice that nobody has made', 'List Form-1* Picker', toForm('1'), 'List Form-1*'],
  ['a second one over such a choice', 'List Form-1 Picker*', toForm('1'), 'List Form-1 Picker* Form-1+'],
  [
    'a second one over what is written',
    'List Form-1* Form-2+*',
    toForm('1'),
    'List Form-1* Form-2+* Form-1+',
  ],
  [
    'a form from below that second one',
    'List Form-1* Form-2+* Form-1+',
    toForm('2'),
    'List Form-1* Form-2+*',
  ],
  [
    'a second one over what people have opened',
    'List Form-1+ Group',
    toForm('1'),
    'List Form-1+ Group Form-1+',
  ],
  [
    'a second one over what has replaced what a link had opened',
    'List Form-1+ Group~',
    toForm('1'),
    'List Form-1+ Group~ Form-1+',
  ],
  ['the list in front', 'List', toList, 'List'],
  ['a second list over a form', 'List Form-1', toList, 'List Form-1 List+'],
  ['the second list, and no third', 'List Form-1 List+ Form-2', toList, 'List Form-1 List+'],
])('a link brings %s', async (_, open, link, expected) => {
  const state = read(open)
  await draw(state)
  const routes: readonly Page[] = layOnTop(state, link).payload?.routes ?? []
  expect(write(routes)).toBe(expected)
  // Forms that are kept must be the same as before, `typed` included: the link's parameters may
  // not overwrite them.
  expect(state.routes).toEqual(expect.arrayContaining(routes.filter(({ key, name }) => key && name === form)))
})

// The way down ends at the nearest list or just below the last page a link opened, whichever comes
// first. In "List Form-1 Group+ Picker" that is Form-1, right under Group+; in "List Form-1 List+
// Group" it is List+.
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
  // The real router applies the action. Null, its answer to an action it can't handle, would end
  // as an empty text, which no case expects.
  const { routes = [] } = StackRouter({}).getStateForAction(state, goBackToList(state, list), options) ?? {}
  expect(write(routes)).toBe(expected)
})
