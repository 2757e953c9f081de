/*
 * Holds the generated constants against their sources: enumerations against the schema, documents
 * against the `.graphql` texts. The texts are parsed once, and `expectedDefinitions` works out
 * from them what each document should bring along. The last two tests spell out their expectations
 * by hand, and so can catch a mistake that the constants share with the schema or with that
 * working-out.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

import { isEnumType, isIntrospectionType, Kind, parse, print, visit, type DocumentNode } from 'graphql'

import * as constants from './generated'
import { schema } from './testing/schema'

const folder = join(__dirname, 'documents')
const text = readdirSync(folder)
  .filter(file => file.endsWith('.graphql'))
  .map(file => readFileSync(join(folder, file), 'utf8'))
  .join('\n')
/**
 * Parsed as one document, so that a fragment is found whichever file it is written in.
 */
const written = parse(text, { noLocation: true }).definitions

const definitionNames = (document: DocumentNode) =>
  document.definitions.map(definition => ('name' in definition ? definition.name?.value : undefined))

/** What a document brings along, worked out anew from the texts: its own definition, then its fragments'. */
function expectedDefinitions(own: DocumentNode['definitions'][number]): DocumentNode['definitions'] {
  // A set, so a fragment spread twice within one definition counts once there.
  const spreads = new Set<string>()
  // `void` matters: `visit` would take the set that `add` returns as a replacement for the node.
  visit(own, { FragmentSpread: ({ name }) => void spreads.add(name.value) })
  const fragments = [...spreads].map(name =>
    written.find(each => each.kind === Kind.FRAGMENT_DEFINITION && each.name.value === name),
  )
  // Goes depth first and keeps no record across branches, hence the repeats. Fragments that spread
  // each other in a circle would never end.
  return [own, ...fragments.flatMap(fragment => (fragment ? expectedDefinitions(fragment) : []))]
}

test('every enumeration of the schema has its constant, with the same values', () => {
  // Only documents have a `definitions` key. Values are compared as lists, so their order counts;
  // that of the constants does not.
  const enumerations = Object.entries(constants).flatMap(([name, value]) =>
    'definitions' in value ? [] : [[name, Object.values(value)]],
  )
  const expected = Object.values(schema.getTypeMap()).flatMap(type =>
    isEnumType(type) && !isIntrospectionType(type)
      ? [[type.name, type.getValues().map(({ name }) => name)]]
      : [],
  )
  expect(Object.fromEntries(enumerations)).toEqual(Object.fromEntries(expected))
})

test('every document has its constant', () => {
  const documents = Object.entries(constants).flatMap(([name, value]) =>
    'definitions' in value ? [[name, print(value)]] : [],
  )
  // The query `Bootstrap` is expected as `BootstrapDocument`, the fragment `CurrentCompany` as
  // `CurrentCompanyFragmentDoc`.
  const expected = written.map(definition => {
    const isFragment = definition.kind === Kind.FRAGMENT_DEFINITION
    const name = 'name' in definition ? definition.name?.value : undefined
    const definitions = expectedDefinitions(definition)
    return [`${name}${isFragment ? 'FragmentDoc' : 'Document'}`, print({ kind: Kind.DOCUMENT, definitions })]
  })
  expect(Object.fromEntries(documents)).toEqual(Object.fromEntries(expected))
})

test('a document lists its own definition first, then what each fragment brings, repeats included', () => {
  expect(definitionNames(constants.BootstrapDocument)).toEqual([
    'Bootstrap',
    'CurrentAccess',
    'CurrentCompany',
    'CurrentEmployee',
    'EmployeePolicies',
    'Location',
    'WorkArea',
    'Team',
  ])
  // Three cards bring these two along, which makes 13 entries for 9 different names.
  const celebration = ['CelebrationContentData', 'PostReactions']
  expect(definitionNames(constants.DayCalendarDocument)).toEqual([
    'DayCalendar',
    ...['BirthdaysCardData', ...celebration],
    'CompanyEventCardData',
    'DueTasksCardData',
    'LeavesCardData',
    ...['NewJoinersCardData', ...celebration],
    ...['WorkiversariesCardData', ...celebration],
  ])
})

// The first two keys differ by spelling alone, and each must keep its own value.
test('an enumeration keeps the spelling of its values', () => {
  expect(constants.AttendanceValueObjectsOffDayDayTypeEnum).toEqual({
    BEGGINING_OF_DAY: 'beggining_of_day',
    BEGINNING_OF_DAY: 'beginning_of_day',
    END_OF_DAY: 'end_of_day',
    FULL: 'full',
    HOURLY: 'hourly',
  })
})
