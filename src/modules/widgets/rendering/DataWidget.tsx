import { observer } from 'mobx-react-lite'
import { Suspense, useCallback, useEffect, useState } from 'react'

import { Skeleton } from '@/orlim/atoms/Skeleton'

import type { DataWidgetDescriptor, Registered } from '../descriptors'
import { logEvent } from '../homeEvents'
import { useWidgetReload } from '../WidgetRegistry'
import { addWidgetToInfoKey } from '../widgetsInfo'
import { useWidgetsContext } from '../WidgetsProvider'
import type { WidgetState } from '../WidgetsStore'
import type { Wrapper } from './wrappers/types'
import { useBodyIsThere } from './lateBodies'
import { useJudgement } from './useJudgement'
import { useRecordedState } from './useRecordedState'
import { useVisibility, type Visibility } from './useVisibility'
import { useWidgetPerformAction } from './useWidgetPerformAction'
import { useWidgetSource } from './useWidgetSource'
import { WidgetErrorBoundary } from './WidgetErrorBoundary'

/** The clock-in widget waits in its own way: it must not wait for its neighbours. */
const WAITS_BY_ITSELF = 'ClockIn'

interface Progress {
  visibility: Visibility
  isLoading: boolean
  hasFailed: boolean
  isReady: boolean
  isEmpty: boolean
}

function toState({ visibility, isLoading, hasFailed, isReady, isEmpty }: Progress): WidgetState {
  if (visibility === 'hidden') return 'empty'
  if (visibility === 'failed') return 'error'
  if (isLoading) return 'loading'
  if (hasFailed) return 'error'
  if (!isReady) return 'loading'
  return isEmpty ? 'empty' : 'with_content'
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

  const { judge, isReady, isEmpty, refreshInterval, result } = useJudgement(widget)
  const source = useWidgetSource(widget, { isShown, refreshInterval, onResult: judge })
  const [isBroken, setIsBroken] = useState(false)
  const handleBroken = useCallback(() => setIsBroken(true), [])
  useWidgetReload(async () => setIsBroken(false))
  const isBodyThere = useBodyIsThere(widget)
  const hasFailed = source.hasFailed || isBroken
  const state = toState({ visibility, isLoading: source.isLoading, hasFailed, isReady, isEmpty })
  useRecordedState(identifier, state)

  const isMissed = isShown && state === 'empty' && EmptyBody !== undefined
  useEffect(() => {
    if (isMissed) void addWidgetToInfoKey(identifier, 'emptyWidgets')
  }, [isMissed, identifier])

  if (!isShown || isBroken) return null

  const isWaiting = identifier !== WAITS_BY_ITSELF && (state === 'loading' || store.someWidgetsLoading)
  const skeleton = height ? <Skeleton shape="rect" height={height} /> : null
  const renderContent = () => {
    if (isWaiting) return skeleton
    if (isEmpty) return EmptyBody && <EmptyBody />
    if (!isBodyThere) return skeleton
    return (
      <WidgetErrorBoundary onBroken={handleBroken}>
        <Suspense fallback={skeleton}>
          <Body
            name={name}
            identifier={identifier}
            module={module}
            weight={weight}
            data={source.answer ?? result ?? widget.data}
            performAction={performAction}
          />
        </Suspense>
      </WidgetErrorBoundary>
    )
  }

  const handlePress = () => {
    onPress?.(store.getWidgetData(identifier))
    logEvent('pressWidget', { module, widget_identifier: identifier })
  }

  if (!isWaiting && isEmpty && !EmptyBody) return null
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
