import { useEffect, useState } from 'react'

import type { DataWidgetDescriptor, WidgetModule } from '../descriptors'

/** Has the bodies that load late come before anybody draws them. */
export function preloadBodies(modules: readonly WidgetModule[]): void {
  for (const widget of modules.flatMap(({ widgets }) => widgets)) {
    if ('component' in widget) void widget.component?.preload?.()
  }
}

/** Whether the widget's body can be drawn: until then a late one would leave a hole. */
export function useBodyIsThere({ component }: DataWidgetDescriptor): boolean {
  const [isThere, setIsThere] = useState(!component.preload)
  useEffect(() => void component.preload?.().then(() => setIsThere(true)), [component])
  return isThere
}
