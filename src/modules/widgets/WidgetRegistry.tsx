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
  /** One widget's questions are still to leave, and the others' wait for them. */
  hasHeadstart: boolean
  endHeadstart: () => void
}

const RegistryContext = createContext<Registry>({
  modules: [],
  reloads: new WidgetReloads(),
  hasHeadstart: false,
  endHeadstart: () => {},
})

/** Whatever becomes of the first widget, the others get their turn. */
const LONGEST_HEADSTART = 1000

/**
 * Hands the modules' widgets down to the lists inside. The frame names no module itself: they build their widgets
 * with it.
 */
export function WidgetRegistry({ modules, reloads, children }: PropsWithChildren<Content>) {
  const [hasHeadstart, setHasHeadstart] = useState(() => findFirstToAsk(modules) !== undefined)
  useEffect(() => {
    const timer = setTimeout(() => setHasHeadstart(false), LONGEST_HEADSTART)
    return () => clearTimeout(timer)
  }, [])
  const registry = useMemo(
    () => ({ modules, reloads, hasHeadstart, endHeadstart: () => setHasHeadstart(false) }),
    [modules, reloads, hasHeadstart],
  )
  return <RegistryContext value={registry}>{children}</RegistryContext>
}

export const useWidgetRegistry = () => useContext(RegistryContext)

/** For the body of the widget that asks first: what it asks for in its first moment leaves before all else. */
export function useHeadstart(): void {
  const { endHeadstart } = useWidgetRegistry()
  const handleAsked = useEffectEvent(endHeadstart)
  useEffect(() => {
    const timer = setTimeout(() => handleAsked())
    return () => clearTimeout(timer)
  }, [])
}

/** Every widget that the screen's modules bring, or those of one place. */
export function useModuleWidgets({ group, excludeWidgetsWithGroup }: ListOptions = {}) {
  const { modules } = useWidgetRegistry()
  return useMemo(
    () => listWidgets(modules, { group, excludeWidgetsWithGroup }),
    [modules, group, excludeWidgetsWithGroup],
  )
}

/**
 * For what a widget's body loads by itself: runs whenever somebody asks for the whole screen anew. Once it is lost, the
 * screen says that something is missing, and offers to ask for it again.
 */
export function useWidgetReload(reload: () => Promise<unknown>, isLost = false): void {
  const { reloads } = useWidgetRegistry()
  const handleReload = useEffectEvent(reload)
  useEffect(() => reloads.add(() => handleReload(), isLost), [reloads, isLost])
}
