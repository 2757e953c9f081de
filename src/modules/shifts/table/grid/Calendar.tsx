import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { observer } from 'mobx-react-lite'
import {
  type ReactElement,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'
import { BodyContext } from '@/orlim/templates/screen/bodyContext'
import { ListCell, type ListCellProps } from '@/platform/listCell'
import { Scroller } from '@/platform/sidewaysScroll'

import type { ShiftsCalendarStore, TableRow } from '../ShiftsCalendarStore'
import { Data } from './Data'
import { DaysOfMonth } from './DaysOfMonth'
import { DEFAULT_ROW_HEIGHT, useNamesWidth } from './sizes'

/** Says which day stands first when the rows of a week come in. */
export interface CalendarHandle {
  scrollHorizontalTo: (x: number) => void
  scrollHorizontalToEnd: () => void
}

interface CalendarProps {
  ref?: Ref<CalendarHandle>
  store: ShiftsCalendarStore
  dayWidth: number
  /** Names beside the pictures. */
  expanded: boolean
  /** Whether the end of the list is near: told after every movement, and when the list changes. */
  onEndReached: (isNear: boolean) => void
  loading: boolean
  /** Lies over the rows' place, and knows by itself when it is to be seen. */
  loader: ReactElement
  /** Stands where there are no rows. */
  blankSlate: ReactElement
  bottomSpace: number
}

const FAR_END = 999_999_999
const NEAR_END = 40

/** The shifts of a week, a row for each employee. Days and names stay in sight while the rest scrolls both ways. */
export const Calendar = observer(function Calendar({
  ref,
  store,
  dayWidth,
  expanded,
  onEndReached,
  blankSlate,
  loading,
  loader,
  bottomSpace,
}: CalendarProps) {
  const { dateRange, data, days } = store
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height > 0) setSize({ width: layout.width, height: layout.height }) // a hidden tab has none
  }
  const hasBody = !loading && data.length > 0 && height > 0
  const { scroller, handleScrolled } = useSidewaysScroll({ ref, store, dayWidth, hasBody, width })

  const { listRef } = useContext(BodyContext)
  const list = useRef<FlashListRef<TableRow>>(null)
  const handleVerticalMovement = () => {
    if (!list.current) return
    const seenUntil = list.current.getAbsoluteLastScrollOffset() + list.current.getWindowSize().height
    onEndReached(seenUntil >= list.current.getChildContainerDimensions().height - NEAR_END)
  }

  const namesWidth = useNamesWidth(expanded)
  const tableWidth = namesWidth + days.length * dayWidth
  return (
    <View style={styles.calendar} onLayout={handleLayout}>
      <Scroller
        ref={scroller}
        range={Math.max(0, tableWidth - width)}
        scrollEnabled={hasBody}
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onScrolled={handleScrolled}
      >
        <View style={{ width: tableWidth, height }}>
          <DaysOfMonth days={days} namesWidth={namesWidth} dayWidth={dayWidth} />
          {hasBody && (
            <FlashList
              key={dateRange[0].toISODate()}
              ref={flashList => {
                list.current = flashList
                listRef.current = flashList
              }}
              data={data}
              extraData={namesWidth}
              keyExtractor={({ employeeId }) => employeeId}
              renderItem={({ item }) => (
                <Data row={item} namesWidth={namesWidth} dayWidth={dayWidth} expanded={expanded} />
              )}
              CellRendererComponent={Row}
              bounces={false}
              overScrollMode="never"
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              scrollEventThrottle={1}
              onScroll={handleVerticalMovement}
              onCommitLayoutEffect={handleVerticalMovement} // a short list never scrolls, and may have more pages
              contentContainerStyle={{ paddingBottom: bottomSpace }}
            />
          )}
        </View>
      </Scroller>
      {!hasBody && !loading && <View style={styles.instead}>{blankSlate}</View>}
      <View style={[styles.instead, styles.untouched]}>{loader}</View>
    </View>
  )
})

const Row = ({ style, ...cellProps }: ListCellProps) => (
  <ListCell {...cellProps} style={[style, { width: '100%' }]} />
)

interface SidewaysScroll extends Pick<CalendarProps, 'ref' | 'store' | 'dayWidth'> {
  hasBody: boolean
  width: number
}

/**
 * The days, the rows and the names beside them lie in one scroller: nothing has to be kept in line. When the rows of a
 * week come in, it goes to today, or to the day that the handle has named.
 */
function useSidewaysScroll({ ref, store, dayWidth, hasBody, width }: SidewaysScroll) {
  const { dateRange, now } = store
  const scroller = useRef<ScrollView>(null)
  const position = useRef(0)
  const [wish, setWish] = useState<{ x: number }>()
  const lastWish = useRef<typeof wish>(undefined)

  useImperativeHandle(ref, () => ({
    scrollHorizontalTo: x => setWish({ x }),
    scrollHorizontalToEnd: () => setWish({ x: FAR_END }),
  }))

  useEffect(() => {
    if (!hasBody) return
    const isCurrentWeek = now.hasSame(dateRange[0], 'week')
    const isWished = wish !== lastWish.current
    lastWish.current = wish
    const x = isCurrentWeek ? (now.weekday - 1) * dayWidth : isWished && wish ? wish.x : position.current
    scroller.current?.scrollTo({ x, animated: true })
  }, [hasBody, dateRange, now, dayWidth, width, wish])

  const handleScrolled = (x: number) => {
    position.current = x
  }
  return { scroller, handleScrolled }
}

const styles = StyleSheet.create({
  calendar: { flex: 1, backgroundColor: colors.white },
  instead: { position: 'absolute', top: DEFAULT_ROW_HEIGHT, right: 0, bottom: 0, left: 0 },
  untouched: { pointerEvents: 'none' },
})
