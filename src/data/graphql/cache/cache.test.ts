/*
 * Checks what the cache makes of answers that overlap, how it finds single records, and what a
 * later run gets back from storage. The tests write answers by hand and read them through other
 * queries or fragments, without a client or a server. For a restart, one cache is saved as its app
 * goes to the background and another is set up on the same storage. Two tests compare the registry
 * of namespaces and finders with the schema, so that a change there can't go unnoticed.
 */
import { gql } from '@apollo/client'
import { getNamedType, type GraphQLObjectType } from 'graphql'

import { StorageLogger } from '@/core/logging'
import { fastStorage, setFastStorageItem } from '@/core/storage'
import { appState } from '@/platform/appState'

import { RESOURCE_REGISTRY_FINDERS, RESOURCE_REGISTRY_NAMESPACES } from '../resourceRegistry'
import { bootstrapAnswer } from '../testing/bootstrapAnswer'
import { schema } from '../testing/schema'
import { BootstrapDocument } from '../generated/operations/Bootstrap'

import { MAX_SIZE } from './persistence'

import { persist, setupCache } from '.'

/**
 * Serves writing and reading alike: readQuery needs just the query of it.
 */
const bootstrap = { query: BootstrapDocument, data: bootstrapAnswer }

const dueToday = gql`
  {
    tasks {
      tasksConnection(status: due_today) {
        nodes {
          id
          name
        }
      }
    }
  }
`

const oneTask = gql`
  query ($id: Int!) {
    tasks {
      task(id: $id) {
        id
        name
      }
    }
  }
`

/**
 * The id is fixed, so whatever brings this task writes to the one record TasksTask:5.
 */
const dueTodayAnswer = (name: string) => ({
  tasks: {
    __typename: 'tasks',
    tasksConnection: {
      __typename: 'TasksTasksConnection',
      nodes: [{ __typename: 'TasksTask', id: 5, name }],
    },
  },
})

/** The app as it starts, or another tab of it. */
function openApp() {
  const cache = setupCache()
  // The spy must be in place before persist runs, which registers its listener through onChange.
  const onChange = jest.spyOn(appState, 'onChange').mockReturnValue(() => {})
  const forgetSaved = persist(cache)
  // The latest call belongs to this app, even when a test has opened another before it.
  const [listener] = onChange.mock.lastCall ?? []
  // Going to the background is the moment at which the cache is saved.
  return { cache, forgetSaved, leave: () => listener?.('background') }
}

// Storage outlives each cache, so without this a test would start with what the one before it had
// saved.
beforeEach(() => fastStorage.clearAll())

describe('a later answer', () => {
  test('about a part of the signed-in context leaves the rest of it', () => {
    const cache = setupCache()
    cache.writeQuery(bootstrap)
    // This answer has the same employee but neither access nor company, and its policies name
    // other fields. Were lists and nested objects replaced instead of merged, those parts of the
    // context would be lost.
    cache.writeQuery({
      query: gql`
        {
          apiCore {
            currents {
              employee {
                id
                referenceContract {
                  id
                  jobTitle
                }
              }
            }
          }
          attendance {
            _policies {
              shiftAutofill {
                can
              }
            }
          }
          employees {
            employee(id: 4002) {
              id
              _policies {
                readPersonalInfo {
                  id
                  can
                }
              }
            }
          }
        }
      `,
      data: {
        apiCore: {
          __typename: 'apiCore',
          currents: [
            {
              __typename: 'ApiCoreCurrents',
              employee: {
                __typename: 'EmployeesEmployee',
                id: 4002,
                referenceContract: {
                  __typename: 'ContractsReferenceContract',
                  id: 7,
                  jobTitle: 'Head baker',
                },
              },
            },
          ],
        },
        attendance: {
          __typename: 'attendance',
          _policies: {
            __typename: 'AttendancePolicies',
            shiftAutofill: { __typename: 'AttendancePoliciesShiftAutofill', can: false },
          },
        },
        employees: {
          __typename: 'employees',
          employee: {
            __typename: 'EmployeesEmployee',
            id: 4002,
            _policies: {
              __typename: 'EmployeesEmployeePolicies',
              readPersonalInfo: {
                __typename: 'EmployeesEmployeePoliciesReadPersonalInfo',
                id: 4002,
                can: false,
              },
            },
          },
        },
      },
    })

    // readQuery gives null as soon as one field of its query is missing, so both checks would also
    // fail for a loss elsewhere in the context.
    const current = cache.readQuery(bootstrap)?.apiCore?.currents[0]
    expect(current?.access?.id).toBe(1002)
    expect(current?.employee?.referenceContract?.jobTitle).toBe('Head baker')
  })

  // The counterpart to the merging above: an empty list must replace the old one, or a person
  // would stay signed in.
  test('that nobody is signed in empties the context', () => {
    const cache = setupCache()
    cache.writeQuery(bootstrap)
    cache.writeQuery({
      query: BootstrapDocument,
      data: { ...bootstrapAnswer, apiCore: { __typename: 'apiCore', currents: [] } },
    })
    expect(cache.readQuery(bootstrap)?.apiCore?.currents).toEqual([])
  })
})

// Both variants of the question write to the same group record, and files takes no argument there.
// An empty list therefore means "no papers" only if the question had included them.
test('the papers of an expense group outlast the answers that leave them out', () => {
  const cache = setupCache()
  const query = gql`
    query ($includeAttachments: Boolean) {
      expenses {
        expensableGroups(includeAttachments: $includeAttachments) {
          id
          files {
            id
          }
        }
      }
    }
  `
  const answer = (includeAttachments: boolean, files: number[]) =>
    cache.writeQuery({
      query,
      variables: { includeAttachments },
      data: {
        expenses: {
          __typename: 'expenses',
          expensableGroups: [
            {
              __typename: 'ExpensesExpensableGroup',
              id: 1,
              files: files.map(id => ({ __typename: 'ExpensesExpensableGroupFiles', id })),
            },
          ],
        },
      },
    })
  // Reads the record itself, whichever variant of the list wrote it last.
  const papers = () =>
    cache.readFragment({
      id: 'ExpensesExpensableGroup:1',
      fragment: gql('fragment Papers on ExpensesExpensableGroup { files { id } }'),
    })
  answer(true, [7])
  // Attachments were not asked for, so paper 7 has to stay.
  answer(false, [])
  expect(papers()).toMatchObject({ files: [{ id: 7 }] })
  // Now they were asked for, and the empty list counts.
  answer(true, [])
  expect(papers()).toMatchObject({ files: [] })
})

test('the cache knows every namespace of the schema, or it would mix up the answers to two questions', () => {
  const namespaces = Object.keys(schema.getQueryType()?.getFields() ?? {})
  const missing = namespaces.filter(name => !RESOURCE_REGISTRY_NAMESPACES.includes(name))
  // Wrapped in an object so that a failure prints the missing names along with the place where
  // they belong.
  expect({ 'missing in resourceRegistry.ts': missing }).toEqual({ 'missing in resourceRegistry.ts': [] })
  // One finder spelled out: locations.workArea leads to a LocationsWorkArea record.
  expect(RESOURCE_REGISTRY_FINDERS).toContainEqual({
    namespace: 'locations',
    rootTypeName: 'locations',
    typeName: 'LocationsWorkArea',
    fieldName: 'workArea',
  })
})

test('what answers one record by its id is found by it in the cache, too', () => {
  // Collects the fields under each namespace that take an argument called id, written as
  // "locations.workArea: LocationsWorkArea". getNamedType strips list and non-null wrappers, so
  // that just the type's name is compared.
  const answers = Object.values(schema.getQueryType()?.getFields() ?? {}).flatMap(({ name, type }) =>
    Object.values((getNamedType(type) as GraphQLObjectType).getFields())
      .filter(({ args }) => args.some(arg => arg.name === 'id'))
      .map(field => `${name}.${field.name}: ${getNamedType(field.type).name}`),
  )
  const found = RESOURCE_REGISTRY_FINDERS.map(
    ({ namespace, fieldName, typeName }) => `${namespace}.${fieldName}: ${typeName}`,
  )
  // Works one way: a field without a finder fails, a finder beyond these fields does not.
  expect(answers.filter(answer => !found.includes(answer))).toEqual([])
})

test('a record that a list has brought answers the question for that one record', () => {
  const cache = setupCache()
  cache.writeQuery({ query: dueToday, data: dueTodayAnswer('Order flour') })
  expect(cache.readQuery({ query: oneTask, variables: { id: 5 } })).toMatchObject({
    tasks: { task: { name: 'Order flour' } },
  })
  // Task 6 was never written. Null for the whole query means that the cache can't answer, so the
  // server would be asked.
  expect(cache.readQuery({ query: oneTask, variables: { id: 6 } })).toBeNull()
})

test('that there is no record is remembered, until another answer brings it', () => {
  const cache = setupCache()
  const question = { query: oneTask, variables: { id: 5 } }
  cache.writeQuery({ ...question, data: { tasks: { __typename: 'tasks', task: null } } })
  // Here the query is answered, and the answer is that there is no task 5. That differs from the
  // bare null of an unknown one.
  expect(cache.readQuery(question)).toMatchObject({ tasks: { task: null } })
  cache.writeQuery({ query: dueToday, data: dueTodayAnswer('Order flour') })
  // The record that the list brought wins over the remembered null, though the single question was
  // not asked again.
  expect(cache.readQuery(question)).toMatchObject({ tasks: { task: { name: 'Order flour' } } })
})

test('what a search lacks is told without a print of all those before, which the cache would keep', () => {
  const cache = setupCache()
  cache.writeQuery({ query: dueToday, data: dueTodayAnswer('Order flour') })
  // The id is left out, so no record can be found; diff reports what is missing instead of
  // throwing.
  const { missing } = cache.diff({ query: oneTask, variables: {}, optimistic: true, returnPartialData: true })
  expect(missing?.missing).toEqual({ tasks: { task: "Can't find field 'task' on tasks object" } })
  expect(cache.extract()).not.toHaveProperty('tasks') // it is stored as before, or all objects of a type would be one
})

describe('the next run', () => {
  test('knows who is signed in and the records, and asks anew for every list', () => {
    const { cache, leave } = openApp()
    cache.writeQuery(bootstrap)
    cache.writeQuery({ query: dueToday, data: dueTodayAnswer('Order flour') })
    leave()

    // A new cache on the same storage, as after a restart.
    const next = openApp().cache
    expect(next.readQuery(bootstrap)).toEqual(bootstrapAnswer)
    // The list is not answered from storage, since it may have changed in the meantime.
    expect(next.readQuery({ query: dueToday })).toBeNull()
    // The task is read by its cache id, because the list that led to it is gone while the record
    // itself was kept.
    const task = { id: 'TasksTask:5', fragment: gql('fragment Name on TasksTask { name }') }
    expect(next.readFragment(task)).toMatchObject({ name: 'Order flour' })
  })

  test('still knows who is signed in when the records were too many to keep, which is reported', () => {
    // Silences the report and lets the test count it.
    const report = jest.spyOn(StorageLogger, 'trackMessage').mockImplementation(() => {})
    const { cache, leave } = openApp()
    cache.writeQuery(bootstrap)
    // The name alone is MAX_SIZE characters long, so the records with all that surrounds it are
    // over the limit.
    cache.writeQuery({ query: dueToday, data: dueTodayAnswer('x'.repeat(MAX_SIZE)) })
    leave()

    expect(report).toHaveBeenCalledTimes(1)
    const next = openApp().cache
    expect(next.readQuery(bootstrap)).toEqual(bootstrapAnswer)
    // The oversized records were dropped, while the context above came through whole.
    expect(next.extract()).not.toHaveProperty('TasksTask:5')
  })

  test('starts empty when what was saved is damaged', () => {
    const report = jest.spyOn(StorageLogger, 'trackError').mockImplementation(() => {})
    const { cache, leave } = openApp()
    cache.writeQuery(bootstrap)
    leave()
    // Cuts off the JSON under whatever keys were saved, so the test needs no knowledge of their
    // names.
    for (const key of fastStorage.getAllKeys()) setFastStorageItem(key, '{"records":')

    // Opening must not throw: damaged data counts as none.
    expect(openApp().cache.readQuery(bootstrap)).toBeNull()
    expect(report).toHaveBeenCalledTimes(1)
  })

  test('finds nobody who has signed out, though another tab of theirs is closed later, and whoever came after them', () => {
    // Both are open before the sign-out, so the old tab still holds the person in memory
    // afterwards.
    const [tab, oldTab] = [openApp(), openApp()]
    oldTab.cache.writeQuery(bootstrap)
    tab.forgetSaved()
    // This tab would save its cache on leaving. If that reached the next run, the person would be
    // signed in again.
    oldTab.leave()
    expect(openApp().cache.readQuery(bootstrap)).toBeNull()

    // Forgetting must not keep the same tab from saving again, or whoever signs in next would be
    // lost at the restart.
    tab.cache.writeQuery(bootstrap)
    tab.leave()
    expect(openApp().cache.readQuery(bootstrap)).toEqual(bootstrapAnswer)
  })
})
