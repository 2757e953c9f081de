import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { newestChange } from './appBuild'

const folder = mkdtempSync(join(tmpdir(), 'quorvelle-build-'))
afterAll(() => rmSync(folder, { recursive: true }))

test('a saved file deep down and a removed one both count as a change', () => {
  const inner = join(folder, 'screens/home')
  mkdirSync(inner, { recursive: true })
  const [kept, removed] = [join(inner, 'Home.tsx'), join(inner, 'Old.tsx')]
  writeFileSync(kept, '')
  writeFileSync(removed, '')
  const makeOld = () => {
    for (const path of [kept, removed, inner, join(folder, 'screens'), folder]) utimesSync(path, 1000, 1000)
  }

  makeOld()
  expect(newestChange([folder, join(folder, 'not there')])).toBe(1_000_000)

  writeFileSync(kept, 'changed')
  expect(newestChange([folder])).toBeGreaterThan(1_000_000)

  makeOld()
  rmSync(removed)
  expect(newestChange([folder])).toBeGreaterThan(1_000_000)
})
