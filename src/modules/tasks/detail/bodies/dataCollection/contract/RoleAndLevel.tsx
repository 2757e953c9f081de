import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'

import type { LevelDetailFragment } from '@/data/graphql/generated/fragments/LevelDetail'
import type { FormValues } from '@/orlim/organisms/form/types'
import { useEffectEvent } from '@/platform/useEffectEvent'

const ROLE = 'jobCatalogRoleId'
const LEVEL = 'jobCatalogLevelId'

const roleOf = (level: LevelDetailFragment | undefined) => level?.role?.id ?? ''

/**
 * A contract has a level, and through it a role. So a level brings its role along, and a role one of its levels: a role
 * that was chosen alone would be lost behind "saved". They do so at once, and not when the choice is drawn.
 */
export function RoleAndLevel({ jobLevels }: { jobLevels: readonly LevelDetailFragment[] }) {
  const { setValue, subscribe } = useFormContext()

  const follow = useEffectEvent((chosen: string | undefined, values: FormValues, own: unknown) => {
    const role = values[ROLE] ?? ''
    const held = jobLevels.find(({ id }) => id === values[LEVEL])
    if (roleOf(held) === role && (held || !values[LEVEL])) return
    if (chosen === LEVEL) return setValue(ROLE, roleOf(held), { shouldDirty: true })
    if (chosen !== ROLE) return
    // One that nobody is given any more, or that has no role, stays with the contract that has it.
    const levels = jobLevels.filter(
      level => roleOf(level) === role && (level.id === own || (!!role && !level.archived)),
    )
    const next =
      levels.find(({ id }) => id === own) ?? levels.find(({ name }) => name === held?.name) ?? levels[0]
    if (next || !role) setValue(LEVEL, next?.id ?? '', { shouldDirty: true })
  })
  useEffect(
    () =>
      subscribe({
        formState: { values: true },
        callback: ({ name, values, defaultValues }) => follow(name, values, defaultValues?.[LEVEL]),
      }),
    [subscribe],
  )
  return null
}
