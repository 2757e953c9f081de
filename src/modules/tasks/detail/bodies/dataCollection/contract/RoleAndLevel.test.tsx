import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { FormProvider, useForm, useFormContext } from 'react-hook-form'

import type { LevelDetailFragment } from '@/data/graphql/generated/fragments/LevelDetail'

import { RoleAndLevel } from './RoleAndLevel'

const createLevel = (id: number, role: number, archived = false) =>
  ({ id, name: `Level ${id}`, archived, role: { id: role, name: `Role ${role}` } }) as LevelDetailFragment

test('whoever returns to the contract’s own role gets its level back, though nobody is given that any more', async () => {
  const levels = [createLevel(10, 1), createLevel(11, 1, true), createLevel(21, 2)]
  const Contract = ({ children }: PropsWithChildren) => (
    <FormProvider {...useForm({ defaultValues: { jobCatalogRoleId: 1, jobCatalogLevelId: 11 } })}>
      <RoleAndLevel jobLevels={levels} />
      {children}
    </FormProvider>
  )
  const { result } = await renderHook(useFormContext, { wrapper: Contract })
  const levelAfter = async (role: number) => {
    await act(() => result.current.setValue('jobCatalogRoleId', role, { shouldDirty: true }))
    return result.current.getValues('jobCatalogLevelId')
  }
  expect(await levelAfter(2)).toBe(21)
  expect(await levelAfter(1)).toBe(11)
})
