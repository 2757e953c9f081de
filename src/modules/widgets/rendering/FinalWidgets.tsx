/*
 * Turns the widgets of a list into components and lets lists nest. `FinalWidgets` opens a
 * `WidgetsProvider`, `WidgetList` takes the widgets and the store from it, and `WidgetRendering`
 * picks a component for each widget by its kind. A group draws another `FinalWidgets` inside
 * itself, so control runs downwards through the groups. What the widgets record in the store runs
 * back up: a list reports when nothing loads any more and whether all are empty, and a group
 * passes its emptiness on to the list around it.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { memo, useEffect, useMemo, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

import { CELL_GAP } from '@/orlim/cards/widgetWidths'
import { dimensions } from '@/orlim/foundations/baseTheme'
import { LARGEST_COLUMN, screenDimens } from '@/orlim/foundations/tokens'
import { useEffectEvent } from '@/platform/useEffectEvent'

import {
  type GroupWidgetDescriptor,
  isGroupWidget,
  isSuperWidget,
  type Registered,
  type RegisteredWidget,
  type SuperWidgetDescriptor,
} from '../descriptors'
import { useWidgetsContext, type WidgetFilters, WidgetsProvider } from '../WidgetsProvider'
import { SliderWidgetWrapper } from './wrappers/SliderWidgetWrapper'
import type { Wrapper } from './wrappers/types'
import { WidgetWrapper } from './wrappers/WidgetWrapper'
import { DataWidget } from './DataWidget'
import { useHandOver, useMadeWidgets } from './useMadeWidgets'
import { type Shown, useRecordedState } from './useRecordedState'
import { useVisibility } from './useVisibility'

// Lists hold groups, and groups hold lists: that is why they stand in one file.

interface WidgetListProps {
  /**
   * Matters only together with `group`: a 'row' then gets the slider's wrapper, and everything
   * else the ordinary one.
   */
  groupDirection?: GroupWidgetDescriptor['direction']
  /** Runs each time that no widget of this very list is loading any more. */
  onAllWidgetsLoaded?: () => void
  /**
   * Runs once at the start and then at each change. A list without widgets reports `true`.
   */
  onAllWidgetsEmpty?: (areEmpty: boolean) => void
}

/** A list of widgets that wait for each other, and show what they have together. */
export const FinalWidgets = ({
  modules,
  categories,
  group,
  ...listProps
}: WidgetListProps & WidgetFilters) => (
  <WidgetsProvider modules={modules} categories={categories} group={group}>
    <WidgetList
      wrapper={group && listProps.groupDirection === 'row' ? SliderWidgetWrapper : WidgetWrapper}
      {...listProps}
    />
  </WidgetsProvider>
)

const WidgetList = observer(function WidgetList({
  wrapper,
  onAllWidgetsLoaded,
  onAllWidgetsEmpty,
}: WidgetListProps & { wrapper: Wrapper }) {
  const { store, widgets } = useWidgetsContext()

  // The callbacks may be new at each render, while the effect below depends on the store alone.
  // Going through these two keeps the reactions from being set up again each time.
  const reportLoaded = useEffectEvent((areLoading: boolean) => !areLoading && onAllWidgetsLoaded?.())
  const reportEmpty = useEffectEvent((areEmpty: boolean) => onAllWidgetsEmpty?.(areEmpty))
  useEffect(() => {
    const atOnce = { fireImmediately: true } // the widgets have recorded their states just before
    // A reaction runs when its value changes, not at each recorded state. If three widgets load,
    // the first two to finish change nothing, and the third turns `someWidgetsLoading` to false
    // and reports once.
    const ends = [
      reaction(() => store.someWidgetsLoading, reportLoaded, atOnce),
      reaction(() => store.isEveryWidgetEmpty, reportEmpty, atOnce),
    ]
    return () => ends.forEach(end => end())
  }, [store])

  return <WidgetRendering widgets={widgets} widgetWrapper={wrapper} />
})

interface WidgetRenderingProps {
  widgets: readonly RegisteredWidget[]
  widgetWrapper: Wrapper
}

/**
 * With the same array and wrapper as before, nothing is drawn again. The keys are identifiers, so
 * a widget that moves when the order changes keeps its component and its state.
 */
const WidgetRendering = memo(function WidgetRendering({ widgets, widgetWrapper }: WidgetRenderingProps) {
  return widgets.map(widget => {
    const { identifier } = widget
    if (isGroupWidget(widget)) return <GroupWidget key={identifier} widget={widget} wrapper={widgetWrapper} />
    if (isSuperWidget(widget)) return <SuperWidget key={identifier} widget={widget} wrapper={widgetWrapper} />
    return <DataWidget key={identifier} widget={widget} wrapper={widgetWrapper} />
  })
})

interface GroupWidgetProps {
  widget: Registered<GroupWidgetDescriptor>
  wrapper: Wrapper
}

/**
 * Draws the widgets that name it as their group, and what stands for them while none has anything to show. They stay
 * there unseen: one of them may find something.
 */
const GroupWidget = memo(function GroupWidget({ widget, wrapper: Wrapper }: GroupWidgetProps) {
  const { name, identifier, direction, emptyComponent: EmptyBody } = widget
  const visibility = useVisibility(widget)
  // Set by the inner list through `onAllWidgetsEmpty`. It goes back to false as soon as one widget
  // there is no longer empty.
  const [isEmpty, setIsEmpty] = useState(false)
  const isAtDesk = useWindowDimensions().width > LARGEST_COLUMN
  // The object stays the same until `isEmpty` changes, so a mere redraw hands `useRecordedState`
  // nothing new.
  const shown = useMemo((): Shown => ({ state: isEmpty ? 'empty' : 'with_content' }), [isEmpty])
  // Goes to the store of the list around the group, as the group's own list has another provider.
  // A shown group records no 'loading' here, so its neighbours don't wait for the widgets inside
  // it.
  useRecordedState(identifier, visibility, shown)
  if (visibility !== 'shown') return null

  // The group is matched by `name`, since that is what widgets put in their `group`; the
  // identifier may carry a variant.
  const list = (
    <FinalWidgets
      group={name}
      groupDirection={direction}
      categories={widget.categories}
      onAllWidgetsEmpty={setIsEmpty}
    />
  )
  return (
    <Wrapper widgetIdentifier={identifier} title={widget.title} weight={widget.weight}>
      {isEmpty && EmptyBody && <EmptyBody />}
      {direction === 'row' ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={[styles.row, isEmpty && styles.unseen]}
          contentContainerStyle={[styles.rowContent, isAtDesk && styles.wrapped]}
        >
          {list}
        </ScrollView>
      ) : (
        <View style={[styles.column, isEmpty && styles.unseen]}>{list}</View>
      )}
    </Wrapper>
  )
})

interface SuperWidgetProps {
  widget: Registered<SuperWidgetDescriptor>
  wrapper: Wrapper
}

/** Makes a widget of each thing that it loads, and draws them itself or gives them to its list. */
const SuperWidget = observer(function SuperWidget({ widget, wrapper: Wrapper }: SuperWidgetProps) {
  const { identifier, wrapWidgets = false, emptyComponent: EmptyBody } = widget
  const { isWidgetWithinSlider } = useWidgetsContext()
  const visibility = useVisibility(widget)
  const isShown = visibility === 'shown'
  const { readChildren, hasFailed } = useMadeWidgets(widget, visibility)
  // Hooks must run at each render, so the second argument switches the handing over, not a
  // condition around the call. With `wrapWidgets` the children are drawn below instead.
  useHandOver(readChildren, isShown && !wrapWidgets)

  // Without `wrapWidgets` nothing is drawn here, as the surrounding list gets the children.
  // Drawing them here as well would show them twice.
  if (!isShown || !wrapWidgets || hasFailed) return null
  const children = readChildren()
  return (
    <Wrapper widgetIdentifier={identifier} title={widget.title} weight={widget.weight}>
      {children.length > 0 ? (
        <WidgetRendering
          widgets={children}
          widgetWrapper={isWidgetWithinSlider(identifier) ? SliderWidgetWrapper : WidgetWrapper}
        />
      ) : (
        EmptyBody && <EmptyBody />
      )}
    </Wrapper>
  )
})

/**
 * The row's negative margin and the equal padding of its content cancel out: the first card lines
 * up with the rest of the screen, yet cards slide right to the edge.
 */
const styles = StyleSheet.create({
  column: { gap: dimensions.s24 - dimensions.s4 },
  unseen: { display: 'none' },
  row: { marginHorizontal: -screenDimens.horizontalSpacing },
  rowContent: {
    flexGrow: 1,
    gap: CELL_GAP,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
  /** All cards show at once: there is room below. */
  wrapped: { flexWrap: 'wrap', width: LARGEST_COLUMN },
})
