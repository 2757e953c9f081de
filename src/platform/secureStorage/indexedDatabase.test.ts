/*
 * Runs the page's inline script and the storage against the same fake `indexedDB` and compares the
 * names they use. Upgrades run only for a new database or version, so whichever opens it first
 * decides which stores exist.
 */
import { readFileSync } from 'node:fs'
import { runInNewContext } from 'node:vm'

import { indexedDatabase } from './indexedDatabase'

/** What is created in a browser that has no database yet: its name and version, and its stores. */
function namesOf(open: (indexedDB: object) => void) {
  const names: unknown[] = []
  const note = (...named: unknown[]) => void names.push(...named)
  const request = { result: { createObjectStore: note }, onupgradeneeded: () => {} }
  const openDatabase = (name: string, version: number) => {
    note(name, version)
    return request
  }
  open({ open: openDatabase })
  // The fake fires no events, so the handler that was just set is called by hand.
  request.onupgradeneeded()
  return names
}

test('the page creates the very database that the storage opens', () => {
  const [, script = ''] = /<script>(.*?)<\/script>/s.exec(readFileSync('public/index.html', 'utf8')) ?? []
  const page = { location: { href: 'https://app.test/' }, URL, addEventListener: () => {} }
  const inPage = namesOf(indexedDB => runInNewContext(script, { ...page, indexedDB }))
  const inStorage = namesOf(indexedDB => {
    Object.assign(globalThis, { indexedDB })
    // This never settles, but `open` is reached before the first wait, which is enough here.
    void indexedDatabase.readKey()
  })
  expect(inPage).toEqual(inStorage)
})
