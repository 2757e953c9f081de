import { observable, observe, runInAction } from 'mobx'
import { useCallback, useSyncExternalStore } from 'react'

import { Model } from './Model'
import { isSameValue } from './TrackedAttributes'

interface DraftState {
  value: unknown
  /** How often the draft had been saved when it was chosen. */
  chosenAfter: number
}

const statesOfDrafts = new WeakMap<Model<object>, Map<string, DraftState>>()

function statesOf(draft: Model<object>) {
  const known = statesOfDrafts.get(draft)
  if (known) return known
  const states = observable.map<string, DraftState>([], { deep: false })
  statesOfDrafts.set(draft, states)
  return states
}

/** Files go up after the record that they belong to. */
const hasNewRecords = (value: unknown) =>
  Array.isArray(value) && value.some(each => each instanceof Model && each.isNew)

/** Whether a form knows something that was not saved with its draft. */
export const hasStatesToSave = (draft: Model<object>) =>
  [...statesOf(draft).values()].some(
    ({ value, chosenAfter }) => chosenAfter === draft.timesSaved || hasNewRecords(value),
  )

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
  const states = statesOf(draft)
  const follow = useCallback((onChange: () => void) => observe(states, onChange), [states])
  const state = useSyncExternalStore(follow, () => states.get(name))
  const setValue = useCallback(
    (value: Value) =>
      runInAction(() => {
        if (isSameValue(value, initial)) states.delete(name)
        else states.set(name, { value, chosenAfter: draft.timesSaved })
      }),
    [draft, states, name, initial],
  )
  return [state ? (state.value as Value) : initial, setValue]
}
