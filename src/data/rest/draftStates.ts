import { observable, observe, runInAction } from 'mobx'
import { useCallback, useSyncExternalStore } from 'react'

import type { Model } from './Model'

interface DraftStates {
  values: Map<string, unknown>
  /** How often the draft had been saved when one of them was chosen. */
  chosenAfter?: number
}

const statesOfDrafts = new WeakMap<Model<object>, DraftStates>()

function statesOf(draft: Model<object>): DraftStates {
  const known = statesOfDrafts.get(draft)
  if (known) return known
  const states = { values: observable.map<string, unknown>([], { deep: false }) }
  statesOfDrafts.set(draft, states)
  return states
}

export const hasStatesToSave = (draft: Model<object>) =>
  statesOfDrafts.get(draft)?.chosenAfter === draft.timesSaved

/**
 * What a form knows beside the attributes of its draft, such as a unit or picked files. It lies on the draft, and so
 * comes back and goes with it; whatever asks for the same name has the same state. Until somebody has chosen, it is
 * `initial`, also when that is only known later.
 */
export function useDraftState<Value>(
  draft: Model<object>,
  name: string,
  initial: Value,
): [value: Value, setValue: (value: Value) => void] {
  const { values } = statesOf(draft)
  const follow = useCallback((onChange: () => void) => observe(values, onChange), [values])
  const value = useSyncExternalStore(follow, () => (values.has(name) ? (values.get(name) as Value) : initial))
  const setValue = useCallback(
    (next: Value) => {
      const states = statesOf(draft)
      states.chosenAfter = draft.timesSaved
      runInAction(() => states.values.set(name, next))
    },
    [draft, name],
  )
  return [value, setValue]
}
