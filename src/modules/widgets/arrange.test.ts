/*
 * Runs a small set of modules through `listWidgets` and `sortWidgetsByWeight` to check where
 * widgets stand and in which order, without drawing any.
 */
import { listWidgets, sortWidgetsByWeight } from './arrange'
import type { WidgetModule, WidgetWeight } from './descriptors'

const component = () => null
const widget = (name: string, weight?: WidgetWeight, group?: string) => ({ name, weight, group, component })

const modules: WidgetModule[] = [
  { name: 'goals', widgets: [] },
  { name: 'tasks', widgets: [widget('Onboarding', 'highest'), widget('DueToday', 'high', 'Today')] },
  { name: 'widgets', widgets: [{ name: 'Today', direction: 'column', weight: 'high' }] },
  {
    name: 'social',
    widgets: [
      widget('Links', 'lowest'),
      widget('Posts', 'high'),
      widget('Astray', 'low', 'Nowhere'),
      widget('NoGroup', 'low', 'Posts'),
      { ...widget('Links', 'lowest', 'Today'), variant: 'short' },
    ],
  },
]
const identifiers = (options?: Parameters<typeof listWidgets>[1]) =>
  listWidgets(modules, options).map(({ identifier }) => identifier)

test('a widget stands in the group that it names, or at the top level where there is no such group', () => {
  expect(identifiers({ group: 'Today' })).toEqual(['DueToday', 'Links-short'])
  // 'Today' is the one group widget here. 'Nowhere' doesn't exist and 'Posts' has no `direction`,
  // so the widgets that name them stay at the top level.
  expect(identifiers({ excludeWidgetsWithGroup: true })).toEqual([
    'Onboarding',
    'Today',
    'Links',
    'Posts',
    'Astray',
    'NoGroup',
  ])
  expect(listWidgets(modules)[1]).toMatchObject({ identifier: 'DueToday', module: 'tasks' })
})

test('what weighs more stands higher, and equals keep the order of their modules', () => {
  // The two widgets without a weight rank at -1, ahead of 'highest' at 0, so they come first
  // although they were appended last. 'Today' and 'Posts' both rank at 1 and keep their order.
  const list = [
    ...listWidgets(modules, { excludeWidgetsWithGroup: true }),
    ...listWidgets([{ name: 'other', widgets: [widget('First'), widget('Second')] }]),
  ]
  expect(sortWidgetsByWeight(list).map(({ name }) => name)).toEqual([
    'First',
    'Second',
    'Onboarding',
    'Today',
    'Posts',
    'Astray',
    'NoGroup',
    'Links',
  ])
})
