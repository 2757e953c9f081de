import { observable, runInAction } from 'mobx'
import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { findFirstToAsk } from './askAhead'
import { listWidgets, type ListOptions } from './arrange'
import type { WidgetModule } from './descriptors'
import { WidgetReloads } from './WidgetReloads'

interface Content {
  modules: readonly WidgetModule[]
  reloads: WidgetReloads
}

interface Registry extends Content {
  /** While it is on, one widget's questions are still to leave, and the others' wait for them. */
  headstart: { isOn: boolean }
}

const RegistryContext = createContext<Registry>({
  modules: [],
  reloads: new WidgetReloads(),
  headstart: { isOn: false },
})

/** Whatever becomes of the first widget, the others get their turn. A busy phone may take a second only to draw it. */
const LONGEST_HEADSTART = 3000

function endLater(headstart: Registry['headstart'], delay: number) {
  const timer = setTimeout(() => runInAction(() => (headstart.isOn = false)), delay)
  return () => clearTimeout(timer)
}

/**
 * Hands the modules' widgets down to the lists inside. The frame names no module itself: they build their widgets
 * with it.
 */
export function WidgetRegistry({ modules, reloads, children }: PropsWithChildren<Content>) {
  const [headstart] = useState(() => observable({ isOn: findFirstToAsk(modules) !== undefined }))
  useEffect(() => endLater(headstart, LONGEST_HEADSTART), [headstart])
  const registry = useMemo(() => ({ modules, reloads, headstart }), [modules, reloads, headstart])
  return <RegistryContext value={registry}>{children}</RegistryContext>
}

export const useWidgetRegistry = () => useContext(RegistryContext)

/** Called by the widget that asks first. Once its own questions have left, it lets the other widgets ask. */
export function useHeadstart(): void {
  const { headstart } = useWidgetRegistry()
  useEffect(() => endLater(headstart, 0), [headstart])
}

/** Every widget that the screen's modules bring, or those of one place. */
export function useModuleWidgets({ group, excludeWidgetsWithGroup }: ListOptions = {}) {
  const { modules } = useWidgetRegistry()
  return useMemo(
    () => listWidgets(modules, { group, excludeWidgetsWithGroup }),
    [modules, group, excludeWidgetsWithGroup],
  )
}

/** Once a part of a widget is lost, the screen says that something is missing, and offers to ask for it again. */
export function useLostPart(isLost: boolean, retry: () => unknown): void {
  const { reloads } = useWidgetRegistry()
  const handleRetry = useEffectEvent(retry)
  useEffect(() => (isLost ? reloads.add(async () => handleRetry()) : undefined), [reloads, isLost])
}
