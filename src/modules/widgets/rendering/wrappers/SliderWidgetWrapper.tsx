import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { WidgetCard } from '@/orlim/cards/WidgetCard'
import { useCellWidths } from '@/orlim/cards/widgetWidths'

import { useWidgetsContext } from '../../WidgetsProvider'
import type { WrapperProps } from './types'
import { useVisitRecord } from './useVisitRecord'

/** The fewer widgets have something to show, the wider each of them is. */
function findWidth({ store, widgets }: ReturnType<typeof useWidgetsContext>, isLarger: boolean) {
  const withContent = widgets.filter(
    widget => !('dataWidget' in widget) && store.widgetStates.get(widget.identifier) === 'with_content',
  )
  const areAllSmall = !withContent.some(widget => 'larger' in widget && widget.larger)

  if (withContent.length === 1) return 'whole'
  if (withContent.length === 3 && areAllSmall) return 'third'
  if (withContent.length <= 2) return 'half'
  return isLarger ? 'large' : 'small'
}

/** Follows the width alone, and not each neighbour that it depends on. While they load, it would change with each. */
function useCellWidth(isLarger: boolean, isLoading: boolean) {
  const context = useWidgetsContext()
  const { largest, ...widths } = useCellWidths()
  const width = isLoading ? 'half' : computed(() => findWidth(context, isLarger)).get()
  return { width: widths[width], maxWidth: largest }
}

/** A widget of a row that scrolls sideways: always a card. */
export const SliderWidgetWrapper = observer(function SliderWidgetWrapper({
  widgetIdentifier,
  trackVisibility = true,
  loading = false,
  larger = false,
  onPress,
  children,
}: WrapperProps) {
  const view = useVisitRecord(widgetIdentifier, { trackVisibility, hasContent: !loading })
  const width = useCellWidth(larger, loading)
  if (loading && !children) return null // an empty cell would push the others' skeletons out of sight
  return (
    <View ref={view} collapsable={false} style={[width, styles.cell]}>
      {loading ? children : <WidgetCard onPress={onPress}>{children}</WidgetCard>}
    </View>
  )
})

const styles = StyleSheet.create({
  cell: { flexGrow: 1 }, // few cells end where everything else on the screen ends
})
