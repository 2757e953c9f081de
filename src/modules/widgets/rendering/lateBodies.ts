import { useEffect, useState } from 'react'

import type { DataWidgetDescriptor, WidgetDescriptor, WidgetModule } from '../descriptors'

function bodyOf(widget: WidgetDescriptor) {
  if ('dataWidget' in widget) return widget.dataWidget?.component
  return 'component' in widget ? widget.component : undefined
}

/** Has the bodies that load late come before anybody draws them. */
export function preloadBodies(modules: readonly WidgetModule[]): void {
  for (const widget of modules.flatMap(({ widgets }) => widgets)) void bodyOf(widget)?.preload?.()
}

/** Whether the widget's body can be drawn, once it is its turn: until then a late one would leave a hole. */
export function useBodyIsThere({ component }: DataWidgetDescriptor, isDue: boolean): boolean {
  const [hasCome, setHasCome] = useState(false)
  const isThere = hasCome || (component.isLoaded?.() ?? true)
  useEffect(() => {
    if (isDue && !isThere) void component.preload?.().then(() => setHasCome(true))
  }, [component, isDue, isThere])
  return isThere
}
