import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useEffect, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { ROUTES, useHandedBack, useStackNavigation } from '@/core/navigation'
import { requireSuccess } from '@/data/http'
import { ExpensableCollection, expensableStore } from '@/data/stores/expenses'

import { useExpensables } from '../records/ExpensablesProvider'
import { groupLists } from '../records/groupLists'

/** While the group is open, whatever is opened from it works with these expenses, and not with those of the month. */
function useAsWorkedWith(expensables: ExpensableCollection, groupId: number | undefined) {
  const navigation = useStackNavigation()
  const { setExpensables } = useExpensables()
  useFocusEffect(
    useCallback(() => {
      setExpensables(expensables)
      if (groupId !== undefined) groupLists().show(groupId, expensables)
    }, [setExpensables, expensables, groupId]),
  )
  useEffect(
    () => navigation.addListener('beforeRemove', () => setExpensables(expensableStore())),
    [navigation, setExpensables],
  )
}

/** The expenses of a group that is known to exist. */
export function useGroupExpensables(groupId: number | undefined) {
  const [expensables] = useState(() => new ExpensableCollection())
  useAsWorkedWith(expensables, groupId)

  const load = async () => {
    if (groupId === undefined) return
    const data = {
      group_ids: [groupId],
      include_manual_drafts: true,
      include_attachments: false,
      include_grouped: true,
    }
    // What the device has kept knows nothing of a status that has just changed.
    requireSuccess(await expensables.fetch({ data, awaitForNetwork: true }))
  }
  const answer = useAsyncData(load, [groupId])

  useHandedBack(ROUTES.expensableGroupDetailScreen, 'removedExpensableId', id => {
    const removed = expensables.get(id)
    if (!removed) return
    expensableStore().add(removed)
    expensables.remove(removed)
  })
  /** What is there stays while it is asked for, and after that has failed. */
  const reload = () => load().catch(() => undefined)
  return { ...answer, expensables, reload }
}
