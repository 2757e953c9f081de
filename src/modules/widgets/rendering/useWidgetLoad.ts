/*
 * Ties one WidgetLoad to the life of a component. It starts once the widget is shown and the
 * headstart is off, and stops when the widget is hidden or the component leaves. Meanwhile the
 * hooks below feed it new data, have it reload and pass on its state.
 */
import { useApolloClient } from '@apollo/client/react'
import { DateTime } from 'luxon'
import { when } from 'mobx'
import { useEffect, useState } from 'react'

import { isDateTimeToday } from '@/core/dates'
import { useOnReturn, usePoll } from '@/core/hooks'

import type { Judgement } from '../descriptors'
import { useLostPart, useWidgetRegistry } from '../WidgetRegistry'
import { useRecordedState } from './useRecordedState'
import type { Visibility } from './useVisibility'
import { type LoadingWidget, WidgetLoad } from './WidgetLoad'

/** Loads what a widget is made of once it shows, and whenever it has to be loaded anew. For observers. */
export function useWidgetLoad<Judged extends Judgement>(
  widget: LoadingWidget<Judged> & { identifier: string },
  visibility: Visibility,
) {
  const { headstart } = useWidgetRegistry()
  const client = useApolloClient()
  // Made once, from the widget of the first render; of later ones, only the data reaches the load,
  // by follow.
  const [load] = useState(() => new WidgetLoad(widget, client))
  const [day] = useState(DateTime.now)
  const isShown = visibility === 'shown'

  useEffect(() => {
    if (!isShown) return
    let stop = () => {}
    const stopWaiting = when(
      () => !headstart.isOn,
      () => (stop = load.start()),
    )
    // Before the headstart ends, stopWaiting keeps the load from starting; after that, stop ends
    // what start has set up.
    return () => {
      stopWaiting()
      stop()
    }
  }, [load, isShown, headstart])

  const { data } = widget
  useEffect(() => load.follow(data), [load, data])
  usePoll(load.reload, isShown ? load.refreshInterval : null)
  useOnReturn(() => {
    if (isShown && isDateTimeToday(day)) void load.reload() // another day gets widgets of its own
  })
  useLostPart(isShown && load.hasFailed, load.reload)
  useRecordedState(widget.identifier, visibility, load)
  return load
}
