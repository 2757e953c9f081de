import { createContext, type PropsWithChildren, useContext, useEffect, useMemo } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { listWidgets, type ListOptions } from './arrange'
import type { WidgetModule } from './descriptors'
import { WidgetReloads } from './WidgetReloads'

interface Registry {
  modules: readonly WidgetModule[]
  reloads: WidgetReloads
}

const RegistryContext = createContext<Registry>({ modules: [], reloads: new WidgetReloads() })

/**
 * Hands the modules' widgets down to the lists inside. The frame names no module itself: they build their widgets
 * with it.
 */
export function WidgetRegistry({ modules, reloads, children }: PropsWithChildren<Registry>) {
  const registry = useMemo(() => ({ modules, reloads }), [modules, reloads])
  return <RegistryContext value={registry}>{children}</RegistryContext>
}

export const useWidgetRegistry = () => useContext(RegistryContext)

/** Every widget that the screen's modules bring, or those of one place. */
export function useModuleWidgets({ group, excludeWidgetsWithGroup }: ListOptions = {}) {
  const { modules } = useWidgetRegistry()
  return useMemo(
    () => listWidgets(modules, { group, excludeWidgetsWithGroup }),
    [modules, group, excludeWidgetsWithGroup],
  )
}

/** For what a widget's body loads by itself: runs whenever somebody asks for the whole screen anew. */
export function useWidgetReload(reload: () => Promise<unknown>): void {
  const { reloads } = useWidgetRegistry()
  const handleReload = useEffectEvent(reload)
  useEffect(() => reloads.add(() => handleReload()), [reloads])
}
