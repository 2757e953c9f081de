import { comparer, computed, observable, runInAction } from 'mobx'
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react'

import { sortWidgetsByWeight } from './arrange'
import { isGroupWidget, type RegisteredWidget } from './descriptors'
import { useModuleWidgets } from './WidgetRegistry'
import { WidgetsStore } from './WidgetsStore'

interface WidgetsContextValue {
  store: WidgetsStore
  /** In the order in which they are rendered. Observers that read it follow its changes; nobody else is drawn anew. */
  readonly widgets: readonly RegisteredWidget[]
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
    const isWidgetWithinSlider = (identifier: string) => inSliders.has(identifier)
    const sized = own.map(widget =>
      isWidgetWithinSlider(widget.identifier) ? { ...widget, optimisticHeight: SLIDER_CELL_HEIGHT } : widget,
    )
    return { own: sized, isWidgetWithinSlider }
  }, [all, own])
}

function createExtraWidgets() {
  const held = observable.box<readonly RegisteredWidget[]>([], { deep: false })
  return {
    get: () => held.get(),
    add(list: readonly RegisteredWidget[]) {
      const replaced = new Set(list.map(({ identifier }) => identifier))
      const others = held.get().filter(({ identifier }) => !replaced.has(identifier))
      runInAction(() => held.set([...others, ...list]))
    },
  }
}

/** One list of widgets: which there are, in which order, and how each of them is doing. */
export function WidgetsProvider({ modules, categories, group, children }: PropsWithChildren<WidgetFilters>) {
  const [store] = useState(() => new WidgetsStore())
  const [extraWidgets] = useState(createExtraWidgets)
  const { own, isWidgetWithinSlider } = useOwnWidgets(group)

  const context = useMemo((): WidgetsContextValue => {
    const isWanted = (widget: RegisteredWidget) =>
      (!modules?.length || modules.includes(widget.module)) &&
      (categories ?? []).every(category => widget.categories?.includes(category))
    const orderOf = ({ identifier }: RegisteredWidget) =>
      store.widgetSortingValues.get(identifier) ?? Number.MAX_VALUE
    const arranged = computed(
      () => {
        const wanted = [...own, ...extraWidgets.get()].filter(isWanted)
        return sortWidgetsByWeight(wanted.sort((one, other) => orderOf(one) - orderOf(other)))
      },
      { equals: comparer.shallow },
    )
    return {
      store,
      get widgets() {
        return arranged.get()
      },
      isWidgetWithinSlider,
      addExtraWidgets: extraWidgets.add,
    }
  }, [modules, categories, own, extraWidgets, isWidgetWithinSlider, store])

  return <WidgetsContext value={context}>{children}</WidgetsContext>
}
