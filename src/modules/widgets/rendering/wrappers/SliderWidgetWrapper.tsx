import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { WidgetCard } from '@/orlim/cards/WidgetCard'
import { SMALL_WIDGET_WIDTH, styles as widths } from '@/orlim/cards/widgetWidths'
import { screenWidth } from '@/platform/screenSize'

import { useWidgetsContext } from '../../WidgetsProvider'
import type { WrapperProps } from './types'
import { useVisitRecord } from './useVisitRecord'

/** Three small cells with what lies around them. */
const ROOM_FOR_THREE = 2 * 16 + 3 * SMALL_WIDGET_WIDTH + 2 * 16 + 6
const hasRoomForThree = ROOM_FOR_THREE < screenWidth

/** The fewer widgets have something to show, the wider each of them is. */
function findWidth({ store, widgets }: ReturnType<typeof useWidgetsContext>, isLarger: boolean) {
  const withContent = widgets.filter(
    widget => !('dataWidget' in widget) && store.widgetStates.get(widget.identifier) === 'with_content',
  )
  const areAllSmall = !withContent.some(widget => 'larger' in widget && widget.larger)

  if (withContent.length === 1) return widths.fullScreenVariant
  if (withContent.length === 3 && areAllSmall && hasRoomForThree) return widths.thirdScreenVariant
  if (withContent.length <= 2) return widths.halfScreenVariant
  return isLarger ? widths.largeVariant : widths.smallVariant
}

/** Follows the width alone, and not each neighbour that it depends on. While they load, it would change with each. */
function useCellWidth(isLarger: boolean, isLoading: boolean) {
  const context = useWidgetsContext()
  return isLoading ? widths.halfScreenVariant : computed(() => findWidth(context, isLarger)).get()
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
