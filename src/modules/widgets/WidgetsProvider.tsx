import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { createContext, type PropsWithChildren, useCallback, useContext, useMemo, useState } from 'react'

import { sortWidgetsByWeight } from './arrange'
import { isGroupWidget, type RegisteredWidget } from './descriptors'
import { useModuleWidgets } from './WidgetRegistry'
import { WidgetsStore } from './WidgetsStore'

interface WidgetsContextValue {
  store: WidgetsStore
  /** In the order in which they are rendered. */
  widgets: readonly RegisteredWidget[]
  isWidgetWithinSlider: (identifier: string) => boolean
  /** Takes widgets into the list that no module declares: those that a super widget makes. */
  addExtraWidgets: (list: readonly RegisteredWidget[]) => void
}

const WidgetsContext = createContext<WidgetsContextValue>({
  store: new WidgetsStore(),
  widgets: [],
  isWidgetWithinSlider: () => false,
  addExtraWidgets: () => {},
})

export const useWidgetsContext = () => useContext(WidgetsContext)

export interface WidgetFilters {
  modules?: readonly string[]
  /** A widget has to belong to all of them. */
  categories?: readonly string[]
  /** Without it, the list holds what stands in no group. */
  group?: string
}

const SLIDER_CELL_HEIGHT = 152

function useOwnWidgets(group: string | undefined) {
  const all = useModuleWidgets()
  const own = useModuleWidgets({ group, excludeWidgetsWithGroup: !group })
  return useMemo(() => {
    const sliders = new Set(
      all.filter(isGroupWidget).flatMap(({ name, direction }) => (direction === 'row' ? [name] : [])),
    )
    const inSliders = new Set(
      own.flatMap(widget => (widget.group && sliders.has(widget.group) ? [widget.identifier] : [])),
    )
    return { own, isWidgetWithinSlider: (identifier: string) => inSliders.has(identifier) }
  }, [all, own])
}

function useExtraWidgets() {
  const [extraWidgets, setExtraWidgets] = useState<readonly RegisteredWidget[]>([])
  const addExtraWidgets = useCallback((list: readonly RegisteredWidget[]) => {
    const replaced = new Set(list.map(({ identifier }) => identifier))
    setExtraWidgets(held => [...held.filter(({ identifier }) => !replaced.has(identifier)), ...list])
  }, [])
  return { extraWidgets, addExtraWidgets }
}

/** One list of widgets: which there are, in which order, and how each of them is doing. */
export const WidgetsProvider = observer(function WidgetsProvider({
  modules,
  categories,
  group,
  children,
}: PropsWithChildren<WidgetFilters>) {
  const [store] = useState(() => new WidgetsStore())
  const { own, isWidgetWithinSlider } = useOwnWidgets(group)
  const { extraWidgets, addExtraWidgets } = useExtraWidgets()

  // Computed once for each change of what it reads: a list that stays the same isn't rendered anew.
  const arranged = useMemo(() => {
    const isWanted = (widget: RegisteredWidget) =>
      (!modules?.length || modules.includes(widget.module)) &&
      (categories ?? []).every(category => widget.categories?.includes(category))
    const orderOf = ({ identifier }: RegisteredWidget) =>
      store.widgetSortingValues.get(identifier) ?? Number.MAX_VALUE
    return computed(() => {
      const byValue = [...own, ...extraWidgets]
        .filter(isWanted)
        .sort((one, other) => orderOf(one) - orderOf(other))
      return sortWidgetsByWeight(byValue).map(widget =>
        isWidgetWithinSlider(widget.identifier)
          ? { ...widget, optimisticHeight: SLIDER_CELL_HEIGHT }
          : widget,
      )
    })
  }, [modules, categories, own, extraWidgets, isWidgetWithinSlider, store])

  const widgets = arranged.get()
  const value = useMemo(
    () => ({ store, widgets, isWidgetWithinSlider, addExtraWidgets }),
    [store, widgets, isWidgetWithinSlider, addExtraWidgets],
  )
  return <WidgetsContext value={value}>{children}</WidgetsContext>
})
