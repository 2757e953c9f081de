import { useState } from 'react'

import { useLatestState, useSingleRun } from '@/core/hooks'
import { ROUTES, useHandBack, useScreenParams, useStayOpen } from '@/core/navigation'
import { expensableStore } from '@/data/stores/expenses'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { useExpensables } from '../records/ExpensablesProvider'
import { useGroupCreation } from '../records/groupMutations'
import { refetchGroup } from '../records/groupReload'
import type { ExpenseGroup } from '../records/groups'
import { moveExpense } from '../records/storedExpenses'

export type KnownGroup = Pick<ExpenseGroup, 'id' | 'name'>

/** A group that there is, or the title of a new one; neither before anything was chosen. */
interface Choice {
  group?: KnownGroup
  newName?: string
}

/** Stands for the one group that this screen may make. */
class NewGroup {}

/** What somebody has chosen for their expense, and what comes of it. A failure leaves the choice as it is. */
export function useGroupChoice() {
  const tellFailure = useFailureToast()
  const handBack = useHandBack()
  const { expensableId, copy } = useScreenParams(ROUTES.expensableAddGroupFormScreen)
  const { workingCopyStore } = useExpensables()
  const createGroup = useGroupCreation()
  const { isBusy, run } = useSingleRun()
  const [newGroup] = useState(() => new NewGroup())
  const [choice, setChoice, readChoice] = useLatestState<Choice>({})
  const [wasSubmitted, setWasSubmitted] = useState(false)

  const { group, newName } = choice
  useStayOpen(Boolean(group ?? newName))
  const isGroupMissing = !group && newName === undefined
  const isNameMissing = newName?.trim() === ''

  const findGroup = async () => {
    const chosen = readChoice()
    if (chosen.group) return chosen.group
    const created = await createGroup(newGroup, (chosen.newName ?? '').trim())
    setChoice({ group: created }) // whatever fails from here on, the next try must not make another one
    return created
  }

  const joinGroup = async () => {
    tellFailure.takeBack()
    try {
      const { id } = await findGroup()
      if (expensableId !== undefined) {
        await moveExpense(expensableId, id)
        workingCopyStore.get(copy)?.expensable.receive({ group_id: id })
        // Whoever has gone back meanwhile saves nothing more that would tell the lists.
        expensableStore().remove(expensableId)
        void refetchGroup()
      }
      // The form saves the expense as it is by now.
      handBack(ROUTES.expensableFormScreen, { groupId: id, addedToGroup: true })
    } catch {
      tellFailure()
      void refetchGroup() // it may have been sent or deleted meanwhile
    }
  }

  return {
    ...choice,
    isGroupMissing: wasSubmitted && isGroupMissing,
    isNameMissing: wasSubmitted && isNameMissing,
    isSubmitting: isBusy,
    choose: (chosen: Choice) => {
      setChoice(chosen)
      setWasSubmitted(false)
    },
    setNewName: (name: string) => setChoice({ newName: name }),
    submit: () => {
      setWasSubmitted(true)
      const chosen = readChoice()
      if (chosen.group || chosen.newName?.trim()) void run(joinGroup)
    },
  }
}
