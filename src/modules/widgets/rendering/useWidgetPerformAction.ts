/*
 * Gives back a callback that looks up an action by its id, awaits its execution and then logs it
 * if it is tracked; an id without an action does nothing.
 */
import { useCallback } from 'react'

import { logEvent } from '../homeEvents'
import type { DataWidgetDescriptor, WidgetProps } from '../descriptors'

/** Runs one of the widget's actions by its id, and logs those that are tracked, failed ones too. */
export function useWidgetPerformAction(
  actions: DataWidgetDescriptor['actions'],
  widgetIdentifier: string,
  widgetModule: string,
): WidgetProps['performAction'] {
  return useCallback(
    async (actionId, parameters = {}) => {
      const action = actions?.[actionId]
      if (!action) return
      let extraParameters: Awaited<ReturnType<typeof action.execution>> = undefined
      try {
        extraParameters = await action.execution(parameters)
      } finally {
        // There is no catch, so a failure still reaches the caller after the event is logged, with
        // extra_params left undefined.
        if (action.track) {
          logEvent('performWidgetAction', {
            widget_identifier: widgetIdentifier,
            module: widgetModule,
            action_name: action.name,
            extra_params: extraParameters,
          })
        }
      }
    },
    [actions, widgetIdentifier, widgetModule],
  )
}
