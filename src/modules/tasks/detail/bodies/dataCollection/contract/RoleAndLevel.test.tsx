/*
 * Checks how the role and the level of a contract follow each other inside a real form.
 * `openContract` draws RoleAndLevel for a contract with role 1 and level 11, and returns a
 * function that sets one field and answers with the role and level that the form then reports.
 * Within a test each choice starts from what the one before it left behind, so the order of the
 * expectations matters.
 */
import { act, render } from '@testing-library/react-native'
import { useFormContext, type UseFormReturn } from 'react-hook-form'
import { z } from 'zod'

import type { LevelDetailFragment } from '@/data/graphql/generated/fragments/LevelDetail'
import { Form } from '@/orlim/organisms/form/Form'

import { RoleAndLevel } from './RoleAndLevel'

const ROLE = 'jobCatalogRoleId'
const LEVEL = 'jobCatalogLevelId'

const createLevel = (id: number, role?: number, archived = false) =>
  ({
    id,
    name: `Level ${id}`,
    archived,
    role: role && { id: role, name: `Role ${role}` },
  }) as LevelDetailFragment

/** Gives a way to choose one of the two, which answers what the form tells before anything is drawn: a save may come then. */
async function openContract() {
  // Role 1 has level 10 and the archived 11, role 2 has only 21, and 30 has no role.
  const levels = [createLevel(10, 1), createLevel(11, 1, true), createLevel(21, 2), createLevel(30)]
  const setValues = jest.fn()
  let form: UseFormReturn | undefined
  const Fields = () => {
    form = useFormContext()
    return <RoleAndLevel jobLevels={levels} />
  }
  await render(
    <Form
      sections={[{ title: 'Job', component: <Fields /> }]}
      schema={z.looseObject({})}
      defaultValues={{ [ROLE]: 1, [LEVEL]: 11 }}
      setValues={setValues}
    />,
  )
  return async (chosen: string, id: number | string) => {
    let told: unknown[] = []
    await act(() => {
      form?.setValue(chosen, id, { shouldDirty: true })
      const [values] = setValues.mock.lastCall ?? []
      told = [values[ROLE], values[LEVEL]]
    })
    // Nothing may move the pair later either: what was told at once must still be held after
    // drawing.
    expect(form?.getValues([ROLE, LEVEL])).toEqual(told)
    return told
  }
}

test('whoever returns to the contract’s own role gets its level back, though nobody is given that any more', async () => {
  const choose = await openContract()
  expect(await choose(ROLE, 2)).toEqual([2, 21])
  // Level 10 comes first in the list and is not archived, but 11 is the form's default value and
  // so is preferred.
  expect(await choose(ROLE, 1)).toEqual([1, 11])
})

test('a level brings its role along, if it has one', async () => {
  const choose = await openContract()
  expect(await choose(LEVEL, 21)).toEqual([2, 21])
  expect(await choose(LEVEL, 30)).toEqual(['', 30])
  expect(await choose(ROLE, 2)).toEqual([2, 21])
  // Level 30 has no role either, but it is not the contract's own, so it is not picked for an
  // empty role and the level is emptied.
  expect(await choose(ROLE, '')).toEqual(['', ''])
  expect(await choose(ROLE, 1)).toEqual([1, 11])
  expect(await choose(LEVEL, '')).toEqual(['', ''])
})
