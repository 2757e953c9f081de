import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { startTransition, Suspense, useEffect, useState } from 'react'

import { DrawingBoundary } from '@/orlim/atoms/DrawingBoundary'
import { Skeleton } from '@/orlim/atoms/Skeleton'

import type { DataWidgetDescriptor, Judgement, Registered } from '../descriptors'
import { logEvent } from '../homeEvents'
import { addWidgetToInfoKey } from '../widgetsInfo'
import { useWidgetsContext } from '../WidgetsProvider'
import type { Wrapper } from './wrappers/types'
import { useBodyIsThere } from './lateBodies'
import { useVisibility } from './useVisibility'
import { useWidgetLoad } from './useWidgetLoad'
import { useWidgetPerformAction } from './useWidgetPerformAction'
import type { WidgetLoad } from './WidgetLoad'

/** The clock-in widget waits in its own way: it must not wait for its neighbours. */
const WAITS_BY_ITSELF = 'ClockIn'

/** Keeps in the list what its order and the press on the card go by. */
function useRecordedResult(identifier: string, load: WidgetLoad<Judgement>) {
  const { store } = useWidgetsContext()
  useEffect(
    () =>
      reaction(
        () => [load.result, load.judgement?.sortingValue] as const,
        ([result, sortingValue]) => {
          store.setWidgetData(identifier, result)
          if (sortingValue !== undefined) store.setWidgetSortingValue(identifier, sortingValue)
        },
        { fireImmediately: true },
      ),
    [store, identifier, load],
  )
}

/**
 * Whether the card still waits, for what it shows or for its neighbours. Its end may take a moment to be heard: the cards
 * are drawn in pieces, between which the app answers who presses "Clock in".
 */
function useIsWaiting(identifier: string, load: WidgetLoad<Judgement>) {
  const { store } = useWidgetsContext()
  const canWait = identifier !== WAITS_BY_ITSELF
  const [isWaiting, setIsWaiting] = useState(canWait) // also a card that comes later, or it would stand there first
  useEffect(() => {
    if (!canWait) return
    return reaction(
      () => load.state === 'loading' || store.someWidgetsLoading,
      next => startTransition(() => setIsWaiting(next)),
      { fireImmediately: true },
    )
  }, [canWait, load, store])
  return isWaiting
}

interface DataWidgetProps {
  widget: Registered<DataWidgetDescriptor>
  wrapper: Wrapper
}

/** A widget that shows data of its own. */
export const DataWidget = observer(function DataWidget({ widget, wrapper: Wrapper }: DataWidgetProps) {
  const { name, identifier, module, weight, onPress } = widget
  const { component: Body, emptyComponent: EmptyBody } = widget
  const [height] = useState(widget.optimisticHeight)
  const { store } = useWidgetsContext()
  const performAction = useWidgetPerformAction(widget.actions, identifier, module)
  const visibility = useVisibility(widget)
  const isShown = visibility === 'shown'
  const load = useWidgetLoad(widget, visibility)
  useRecordedResult(identifier, load)

  const isWaiting = useIsWaiting(identifier, load)
  const isEmpty = isShown && !isWaiting && load.isEmpty
  const isBodyThere = useBodyIsThere(widget, isShown && !isWaiting)

  const isMissed = isEmpty && EmptyBody !== undefined
  useEffect(() => {
    if (isMissed) void addWidgetToInfoKey(identifier, 'emptyWidgets')
  }, [isMissed, identifier])

  if (!isShown || load.isBroken || (isEmpty && !EmptyBody)) return null

  const skeleton = height ? <Skeleton shape="rect" height={height} /> : null
  const renderContent = () => {
    if (isWaiting) return skeleton
    if (isEmpty) return EmptyBody && <EmptyBody />
    if (!isBodyThere) return skeleton
    return (
      <DrawingBoundary hint="A widget could not be drawn" onBroken={load.breakDown}>
        <Suspense fallback={skeleton}>
          <Body
            name={name}
            identifier={identifier}
            module={module}
            weight={weight}
            data={widget.data ?? load.result}
            performAction={performAction}
          />
        </Suspense>
      </DrawingBoundary>
    )
  }

  const handlePress = () => {
    onPress?.(store.getWidgetData(identifier))
    logEvent('pressWidget', { module, widget_identifier: identifier })
  }

  return (
    <Wrapper
      widgetIdentifier={identifier}
      title={widget.title}
      weight={weight}
      trackVisibility={widget.trackVisibility}
      loading={isWaiting}
      larger={widget.larger}
      onPress={onPress && handlePress}
      holdsButtons={widget.holdsButtons}
    >
      {renderContent()}
    </Wrapper>
  )
})
