import { type TranslationKey, useTranslation } from '@/core/i18n'
import { TTErrorLogger } from '@/core/logging'
import { ROUTES, useSetParams } from '@/core/navigation'
import { getLocationById, type LocationModel } from '@/data/context'
import type { OpenShiftModel } from '@/data/stores/attendance'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { ClockAction, Prerequisite } from './clockActions'
import { type DispatchCamera, retrieveInfoPrerequisite } from './prerequisites'
import { onCompleteClockAction } from './sendClockAction'

/** What every button of the widget gets to do its work. */
export interface ActionButtonProps {
  openShift?: OpenShiftModel
  /** The widget's busy flag: its buttons make way for a loader. */
  setToggling: (isBusy: boolean) => void
  /** The same flag as it is this very moment, before anything is rendered anew: the second of two quick presses asks it. */
  isToggling: () => boolean
  /** Called as an action is sent. The result has the widget show at once what it has led to. */
  onSend: () => (running: OpenShiftModel | undefined) => void
  /** Has the widget show what the platform holds now. Never rejects. */
  onRefresh: () => Promise<void>
  /** Goes on asking whether an action that failed was written down after all. */
  onUnclear: (openShiftBefore: OpenShiftModel | undefined) => Promise<void>
  dispatchCamera: DispatchCamera
  workLocationType?: string
  /** A location's id, as text. */
  workplaceId?: string
  locations: readonly LocationModel[]
}

interface ClockRequest {
  action: ClockAction
  /** The action that the company's conditions are looked up for, where it isn't the same. */
  judgedAs?: ClockAction
  /** Adds to the proof what else the platform should know. */
  complete: (prerequisite: Prerequisite) => Prerequisite
  success: TranslationKey
  failure: TranslationKey
  errorType: 'clock_in_slider' | 'break_slider' | 'clock_out_slider'
  /** What follows once the platform has answered. Nobody waits for it. */
  afterwards?: (isDone: boolean) => Promise<void> | void
}

function refusalOf({ type, errorType }: Prerequisite): TranslationKey {
  if (type === 'camera') return 'screens.home.clock_in.must_camera'
  return errorType ? 'screens.home.clock_in.location_not_found' : 'screens.home.clock_in.must_geolocation'
}

/**
 * The way of every clock action, from the press to the widget that shows what came of it: find out what the company
 * wants to know, send the action, say how it went, and ask the platform what it really holds. Nothing is ever sent
 * twice by itself, and while one action is on its way no other can begin.
 */
export function useClockAction(props: ActionButtonProps) {
  const { openShift, setToggling, isToggling, onSend, onRefresh, onUnclear, dispatchCamera } = props
  const { workLocationType, workplaceId } = props
  const { t } = useTranslation()
  const showToast = useToast()
  const setParams = useSetParams(ROUTES.home)

  return async function clock({ action, judgedAs = action, errorType, ...request }: ClockRequest) {
    if (isToggling()) return

    const fail = (error: unknown) => TTErrorLogger.trackError(error, { type: errorType })
    const follow = async (isDone: boolean) => request.afterwards?.(isDone)

    const send = async (prerequisite: Prerequisite) => {
      setToggling(true)
      let isUnclear = false
      let isShown = false
      try {
        if (!prerequisite.available) return showToast(t(refusalOf(prerequisite)), 'error')
        const show = onSend()
        const outcome = await onCompleteClockAction(action, request.complete(prerequisite), openShift)
        const { isDone, running, complaint = t(request.failure) } = outcome
        isUnclear = !isDone
        isShown = isDone && running !== undefined
        if (isShown) show(running ?? undefined)
        showToast(isDone ? t(request.success) : complaint, isDone ? 'success' : 'error')
        follow(isDone).catch(fail)
      } catch (error) {
        fail(error)
      } finally {
        const refreshed = onRefresh()
        if (!isShown) await refreshed // nobody waits for the day's figures, only for the right button
        setToggling(false)
        if (isUnclear) void onUnclear(openShift)
      }
    }

    setToggling(true)
    const sent: Promise<void>[] = []
    try {
      await retrieveInfoPrerequisite({
        action: judgedAs,
        dispatchCamera,
        data: {
          workplace: getLocationById(Number(workplaceId)),
          locationType: workLocationType,
        },
        onRequest: prerequisite => void sent.push(send(prerequisite)),
      })
    } catch (error) {
      fail(error)
      showToast(t(request.failure), 'error')
    }
    setParams({ type: undefined })
    if (sent.length > 0) return
    // The sheet or the scanner waits for the person now. The widget is free again, and up to date if they turn back.
    setToggling(false)
    void onRefresh()
  }
}
