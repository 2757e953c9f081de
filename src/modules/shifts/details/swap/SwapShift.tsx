/*
 * Shows a card that folds open for a pending swap: the requested shift, where both approvals
 * stand, and a button that withdraws the request. The swaps come from the cache first and then
 * from the network. A successful withdrawal writes the new status into the cache, so the swap
 * stops matching the search for a pending one and the card goes away without being told to.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { SwapShiftModel } from '@/data/stores/planning'
import { Button } from '@/orlim/atoms/Button'
import { Expandable } from '@/orlim/atoms/Expandable'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { VectorIcon } from '@/orlim/icons/VectorIcon'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { NewShiftDetails } from '../../components/NewShiftDetails'
import { useSwapShiftsDatatable } from '../../records/useSwapShiftsDatatable'
import { SwapSkeleton } from './SwapSkeleton'
import { swapStyles } from './swapStyles'
import { useSwapCancellation } from './useSwapCancellation'

/** What became so far of the request to swap a shift, and the way to take it back. Of several, the first. */
export const SwapShift = observer(function SwapShift({ swapShiftsIds }: { swapShiftsIds: number[] }) {
  const { t } = useTranslation()
  const { swapShifts, loading, hasFailed, retry } = useSwapShiftsDatatable({ ids: swapShiftsIds })
  const { isBusy, cancelSwap } = useSwapCancellation()
  // The ids may include swaps that are already decided. Of the statuses cancelled, pending,
  // pending, the second swap is shown, and the third only once the second is no longer pending.
  const swap = swapShifts.find(({ status }) => status === SwapShiftModel.types.Pending)

  // Without data the list of swaps is empty, so the check for a missing swap has to come last.
  // Placed first, it would hide both the skeleton and the failure with its retry.
  if (loading) return <SwapSkeleton />
  if (hasFailed) return <LoadFailure isPart onRetry={retry} />
  if (!swap?.requestedShift) return null // decided meanwhile, or none of one's business
  return (
    <View style={swapStyles.card}>
      <Expandable initial={false} header={isOpen => <Header isOpen={isOpen} />} footer={() => null}>
        <View style={styles.body}>
          <NewShiftDetails dashed shift={swap.requestedShift} />
          <View>
            <Approval name={swap.approverFirstName} isApproved={swap.approverStateApproved} />
            <Approval name={swap.managerFirstName} isApproved={swap.managerStateApproved} />
          </View>
          <View style={styles.button}>
            <Button
              borderless
              variant="negative"
              size="400"
              title={t('screens.shifts.swapping_shifts.cancel_swap_request')}
              loading={isBusy}
              onPress={() => void cancelSwap(swap)}
            />
          </View>
        </View>
      </Expandable>
    </View>
  )
})

/**
 * Expandable passes isOpen in, and the caret follows it. The text takes all the free width, which
 * keeps the caret at the far edge.
 */
function Header({ isOpen }: { isOpen: boolean }) {
  const { t } = useTranslation()
  return (
    <View style={styles.header}>
      <VectorIcon icon="bell" color="grey1000" />
      <TextComponent fontSize="16" fontWeight="medium" style={styles.text}>
        {t('screens.shifts.swapping_shifts.pending_approval_title')}
      </TextComponent>
      <VectorIcon icon={isOpen ? 'caret-up' : 'caret-down'} size="small" color="grey1000" />
    </View>
  )
}

/**
 * Anything not approved reads as pending; there is no third state for a refusal. The name is
 * nested inside the sentence's own text so that both wrap together, and the explicit space is
 * needed because JSX drops the line break between them.
 */
function Approval({ name, isApproved }: { name: string | undefined; isApproved: boolean }) {
  const { t } = useTranslation()
  return (
    <View style={styles.approval}>
      <StateIcon approved={isApproved} />
      <TextComponent style={styles.text}>
        <TextComponent fontWeight="semibold">{name}</TextComponent>{' '}
        {t(
          isApproved
            ? 'screens.shifts.swapping_shifts.approved_approval'
            : 'screens.shifts.swapping_shifts.pending_approval',
        )}
      </TextComponent>
    </View>
  )
}

const StateIcon = ({ approved }: { approved: boolean }) => (
  <VectorIcon
    icon={approved ? 'check-circle' : 'circle'}
    color={approved ? colors.green500 : colors.grey600}
  />
)

/**
 * The text style serves the header and the approval rows alike: its flex lets long translations
 * wrap beside the icons.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12, padding: dimensions.s16 },
  text: { flex: 1 },
  body: { gap: dimensions.s16, padding: dimensions.s16 },
  approval: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s8,
    paddingVertical: dimensions.s4,
  },
  button: { borderWidth: 2, borderColor: colors.grey400, borderRadius: borderRadius.abs012 },
})
