import { readFileSync } from 'node:fs'
import { runInNewContext } from 'node:vm'

import { indexedDatabase } from './indexedDatabase'

/** The names of the database and of its stores, as somebody creates them in a browser that has none. */
function namesOf(open: (indexedDB: object) => void) {
  const names: string[] = []
  const note = (name: string) => void names.push(name)
  const request = { result: { createObjectStore: note }, onupgradeneeded: () => {} }
  const openDatabase = (name: string) => {
    note(name)
    return request
  }
  open({ open: openDatabase })
  request.onupgradeneeded()
  return names
}

test('the page creates the very database that the storage opens', () => {
  const [, script = ''] = /<script>(.*?)<\/script>/s.exec(readFileSync('public/index.html', 'utf8')) ?? []
  const page = { location: { href: 'https://app.test/' }, URL, addEventListener: () => {} }
  const inPage = namesOf(indexedDB => runInNewContext(script, { ...page, indexedDB }))
  const inStorage = namesOf(indexedDB => {
    Object.assign(globalThis, { indexedDB })
    void indexedDatabase.readKey()
  })
  expect(inPage).toEqual(inStorage)
})
