import { useEffect, useRef } from 'react'

import { type ScreenName, type Screens, useScreenParams, useSetParams } from '@/core/navigation'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useDraftState } from './draftStates'
import type { Model } from './Model'
import { isSameValue, pick } from './TrackedAttributes'

const none = {}

/**
 * Parameters of a screen in which pickers have left their answers: as a state of the draft, they come back to the screen
 * with it.
 */
export function useDraftParams<Name extends ScreenName>(
  draft: Model<object>,
  screen: Name,
  names: readonly (keyof NonNullable<Screens[Name]>)[],
) {
  type Params = Partial<NonNullable<Screens[Name]>>
  const params: Params = useScreenParams(screen) ?? none
  const setParams = useSetParams(screen)
  const [kept, keep] = useDraftState<Params>(draft, 'parameters', none)
  const answers = pick<NonNullable<Screens[Name]>>(
    params,
    names.filter(name => params[name] !== undefined),
  )

  const isToComeBack = useRef(true)
  const follow = useEffectEvent(() => {
    isToComeBack.current &&= isSameValue(answers, none) && !isSameValue(kept, none)
    // A navigator that is just being built loses what it is told: then it is told once more.
    if (isToComeBack.current) setParams(kept as Partial<Screens[Name]>)
    else if (!isSameValue(answers, kept)) keep(answers)
  })
  useEffect(() => follow())
}
