/*
 * Draws one shift of the day from its cached record: a coloured bar, the title, the hours, and
 * small icons for what else is known about it. Only the id comes from outside, and a press hands
 * that same id back.
 */
import { useFragment } from '@apollo/client/react'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ShiftCardDataFragmentDoc } from '@/data/graphql/generated/fragments/ShiftCardData'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { CalendarCard } from '@/orlim/cards/CalendarCard'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'
import { VectorIcon, type VectorIconName } from '@/orlim/icons/VectorIcon'

import { toWorkplaceTime } from '../../records/events'
import { getShiftColor } from '../../records/useShifts'

interface ShiftCardProps {
  id: number
  onPress?: (id: number) => void
}

export const ShiftCard = memo(function ShiftCard({ id, onPress }: ShiftCardProps) {
  const { t } = useTranslation()
  const { data: shift, complete } = useFragment({
    fragment: ShiftCardDataFragmentDoc,
    from: `ShiftManagementShift:${id}`,
  })
  // Until each field of the fragment is in the cache, the shift takes no place in the list.
  if (!complete) return null
  // The default name stands in for null or undefined only. An empty title stays empty, and its
  // line is then left out below.
  const title = shift.defaultShiftTitle ?? t('common.default_shift_name')
  // The second value only decides whether the icon shows: two breaks show the cup, while a count
  // of 0 or a missing id hides its icon.
  const icons: [VectorIconName, unknown][] = [
    ['coffee', shift.plannedbreaksConnection.totalCount],
    ['space-control', shift.locationsWorkAreaId],
    ['pin', shift.locationId],
  ]
  const shownIcons = icons.filter(([, isShown]) => isShown)
  return (
    <CalendarCard id={id} onPress={onPress}>
      <View style={styles.row}>
        <View style={[styles.bar, { backgroundColor: getShiftColor(shift) }]} />
        <View style={styles.texts}>
          {!!title && (
            <TextComponent fontWeight="semibold" numberOfLines={1}>
              {title}
            </TextComponent>
          )}
          <TextComponent fontWeight="medium" color="grey800" numberOfLines={1}>
            {`${toWorkplaceTime(shift.startAt)} - ${toWorkplaceTime(shift.endAt)}`}
          </TextComponent>
          {shownIcons.length > 0 && (
            <View style={styles.icons}>
              {shownIcons.map(([name]) => (
                <VectorIcon key={name} icon={name} size="small" color="grey800" />
              ))}
            </View>
          )}
        </View>
      </View>
    </CalendarCard>
  )
})

/**
 * The bar has no height of its own; it stretches to that of the texts beside it, because a row
 * stretches its children by default.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, width: '100%' },
  bar: { width: 6, borderRadius: cornerRadius.full },
  texts: { flex: 1, gap: 2 },
  icons: { flexDirection: 'row', gap: spacing.xs, paddingTop: 2 },
})
