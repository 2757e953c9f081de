import { useEffect } from 'react'
import { useFormContext, useFormState, useWatch } from 'react-hook-form'

import type { LevelDetailFragment } from '@/data/graphql/generated/fragments/LevelDetail'
import { useEffectEvent } from '@/platform/useEffectEvent'

const ROLE = 'jobCatalogRoleId'
const LEVEL = 'jobCatalogLevelId'

/**
 * A contract has a level, and through it a role. So a level brings its role along, and a role one of its levels: a role
 * that was chosen alone would be lost behind "saved".
 */
export function RoleAndLevel({ jobLevels }: { jobLevels: readonly LevelDetailFragment[] }) {
  const { control, setValue } = useFormContext()
  const { dirtyFields, defaultValues } = useFormState({ control })
  const [role, level]: unknown[] = useWatch({ control, name: [ROLE, LEVEL] })
  const isChosen = !!dirtyFields[ROLE] || !!dirtyFields[LEVEL]
  const held = jobLevels.find(({ id }) => id === level)

  const followRole = useEffectEvent(() => {
    if (!isChosen || held?.role?.id === role) return
    // One that nobody is given any more stays with the contract that has it.
    const levels = jobLevels.filter(
      ({ id, archived, role: own }) => own?.id === role && (!archived || id === defaultValues?.[LEVEL]),
    )
    const own = levels.find(({ id }) => id === defaultValues?.[LEVEL])
    const next = own ?? levels.find(({ name }) => name === held?.name) ?? levels[0]
    if (next || !role) setValue(LEVEL, next?.id ?? '', { shouldDirty: true })
  })
  useEffect(() => followRole(), [role])

  const followLevel = useEffectEvent(() => {
    if (isChosen && (held || !level)) setValue(ROLE, held?.role?.id ?? '', { shouldDirty: true })
  })
  useEffect(() => followLevel(), [level])
  return null
}
