/*
 * Checks the project search by names only: each result is reduced to a map from project to the
 * names of its remaining parts.
 */
import { searchProjects } from './projectSearch'

const projects = [
  {
    id: 1,
    name: 'Christmas',
    subprojects: [
      { id: 11, name: 'Baking' },
      { id: 12, name: 'Packaging' },
    ],
  },
  { id: 2, name: 'Package tours', subprojects: null },
  { id: 3, name: 'Easter', subprojects: [{ id: 31, name: 'Baking' }] },
]

// "PACK" shows that case is ignored and non-matching parts drop out; "easter" matches the project
// itself, yet its part "Baking" goes.
test.each([
  ['', { Christmas: ['Baking', 'Packaging'], 'Package tours': [], Easter: ['Baking'] }],
  ['PACK', { Christmas: ['Packaging'], 'Package tours': [] }],
  ['easter', { Easter: [] }],
  ['ham', {}],
])('a search for "%s" finds projects and their parts', (search, found) => {
  const entries = searchProjects(projects, search)
  expect(
    Object.fromEntries(entries.map(({ name, subprojects }) => [name, subprojects.map(part => part.name)])),
  ).toEqual(found)
})
