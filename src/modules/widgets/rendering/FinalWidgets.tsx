import { observer } from 'mobx-react-lite'
import { memo, useEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/baseTheme'
import { LARGEST_COLUMN, screenDimens } from '@/orlim/foundations/tokens'
import { useEffectEvent } from '@/platform/useEffectEvent'

import {
  type DataWidgetDescriptor,
  type GroupWidgetDescriptor,
  isGroupWidget,
  isSuperWidget,
  type Registered,
  type RegisteredWidget,
  type SuperWidgetDescriptor,
} from '../descriptors'
import { useWidgetReload } from '../WidgetRegistry'
import { useWidgetsContext, type WidgetFilters, WidgetsProvider } from '../WidgetsProvider'
import { SliderWidgetWrapper } from './wrappers/SliderWidgetWrapper'
import type { Wrapper } from './wrappers/types'
import { WidgetWrapper } from './wrappers/WidgetWrapper'
import { DataWidget } from './DataWidget'
import { useHandOver, useMadeWidgets } from './useMadeWidgets'
import { useRecordedState } from './useRecordedState'
import { useVisibility } from './useVisibility'
import { useWidgetSource } from './useWidgetSource'

// Lists hold groups, and groups hold lists: that is why they stand in one file.

interface WidgetListProps {
  groupDirection?: GroupWidgetDescriptor['direction']
  /** Runs each time that no widget of this very list is loading any more. */
  onAllWidgetsLoaded?: () => void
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
  const { someWidgetsLoading, isEveryWidgetEmpty } = store

  // The widgets have recorded their states just before: the store knows more than the values above.
  const reportLoaded = useEffectEvent(() => !store.someWidgetsLoading && onAllWidgetsLoaded?.())
  const reportEmpty = useEffectEvent(() => onAllWidgetsEmpty?.(store.isEveryWidgetEmpty))
  useEffect(() => void reportLoaded(), [someWidgetsLoading])
  useEffect(() => reportEmpty(), [isEveryWidgetEmpty])

  return <WidgetRendering widgets={widgets} widgetWrapper={wrapper} />
})

interface WidgetRenderingProps {
  widgets: readonly RegisteredWidget[]
  widgetWrapper: Wrapper
}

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

/** Draws the widgets that name it as their group, until none of them has anything to show. */
function GroupWidget({ widget, wrapper: Wrapper }: GroupWidgetProps) {
  const { name, identifier, direction, emptyComponent: EmptyBody } = widget
  const visibility = useVisibility(widget)
  const [isEmpty, setIsEmpty] = useState(false)
  const isAtDesk = useWindowDimensions().width > LARGEST_COLUMN
  useRecordedState(identifier, isEmpty || visibility === 'hidden' ? 'empty' : 'with_content')
  useWidgetReload(() => Promise.resolve(setIsEmpty(false)))
  if (visibility !== 'shown') return null

  const content = isEmpty ? (
    EmptyBody && <EmptyBody />
  ) : (
    <FinalWidgets
      group={name}
      groupDirection={direction}
      categories={widget.categories}
      onAllWidgetsEmpty={setIsEmpty}
    />
  )
  return (
    <Wrapper widgetIdentifier={identifier} title={widget.title} weight={widget.weight}>
      {direction === 'row' ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={[styles.rowContent, isAtDesk && styles.wrapped]}
        >
          {content}
        </ScrollView>
      ) : (
        <View style={styles.column}>{content}</View>
      )}
    </Wrapper>
  )
}

interface SuperWidgetProps {
  widget: Registered<SuperWidgetDescriptor>
  wrapper: Wrapper
}

const noWidgets: readonly Registered<DataWidgetDescriptor>[] = []

/** Makes a widget of each thing that it loads, and draws them itself or gives them to its list. */
function SuperWidget({ widget, wrapper: Wrapper }: SuperWidgetProps) {
  const { identifier, wrapWidgets = false, emptyComponent: EmptyBody } = widget
  const { isWidgetWithinSlider } = useWidgetsContext()
  const visibility = useVisibility(widget)
  const isShown = visibility === 'shown'
  const { children, refreshInterval, arePlaceholders, makeOf } = useMadeWidgets(widget)
  const { isLoading, hasFailed } = useWidgetSource(widget, { isShown, refreshInterval, onResult: makeOf })

  const getState = () => {
    if (visibility === 'hidden') return 'empty'
    if (isLoading) return 'loading'
    if (hasFailed || visibility === 'failed') return 'error'
    return children.length === 0 ? 'empty' : 'with_content'
  }
  const state = getState()
  useRecordedState(identifier, state)
  const hasNothingToShow = state === 'error' && arePlaceholders
  useHandOver(hasNothingToShow ? noWidgets : children, isShown && !wrapWidgets)

  if (!isShown || !wrapWidgets || hasNothingToShow) return null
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
}

const styles = StyleSheet.create({
  column: { gap: dimensions.s24 - dimensions.s4 },
  row: { marginHorizontal: -screenDimens.horizontalSpacing },
  rowContent: {
    flexGrow: 1,
    gap: dimensions.s16 - dimensions.s4,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
  /** A mouse doesn't scroll sideways, and there is room below. */
  wrapped: { flexWrap: 'wrap', width: LARGEST_COLUMN },
})
