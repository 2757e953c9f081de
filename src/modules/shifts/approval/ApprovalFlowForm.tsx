import { FormProvider, useForm } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'

import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ControlledTextField } from '@/orlim/molecules/controlledFields'
import { useToast } from '@/orlim/organisms/ToastProvider'

export interface ApprovalHandlers {
  onApproveFlow: () => unknown
  onRejectFlow: (reason: string) => unknown
}

interface ApprovalFlowFormProps extends ApprovalHandlers {
  onUpdateReason: (reason: string) => unknown
  approveButtonLabel?: string
  rejectButtonLabel?: string
}

/** Agrees or refuses, with a reason or without. The decision and the reason go out together, and neither waits. */
export function ApprovalFlowForm({
  onApproveFlow,
  onRejectFlow,
  onUpdateReason,
  approveButtonLabel,
  rejectButtonLabel,
}: ApprovalFlowFormProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const form = useForm({ defaultValues: { reason: '' } })

  const { run } = useSingleRun()

  const decide = (send: (reason: string) => unknown) =>
    form.handleSubmit(({ reason }) =>
      run(async () => {
        try {
          // Whoever sends them tells what comes of it; until then a second press decides nothing.
          await Promise.allSettled([send(reason.trim()), onUpdateReason(reason.trim())])
        } catch {
          showToast(t('common.error'), 'error')
        }
      }),
    )

  return (
    <FormProvider {...form}>
      <ControlledTextField
        multiline
        name="reason"
        label={t('screens.inbox.requests.swap_shift.reason')}
        placeholder={t('screens.inbox.requests.swap_shift.placeholder_reason')}
      />
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            borderless
            variant="negative"
            size="400"
            icon="cross"
            title={rejectButtonLabel ?? t('screens.inbox.requests.swap_shift.reject')}
            onPress={() => void decide(onRejectFlow)()}
          />
        </View>
        <View style={styles.button}>
          <Button
            borderless
            variant="positive"
            size="400"
            icon="check"
            title={approveButtonLabel ?? t('screens.inbox.requests.swap_shift.approve')}
            onPress={() => void decide(() => onApproveFlow())()}
          />
        </View>
      </View>
    </FormProvider>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: dimensions.s8 },
  button: { flexGrow: 1 }, // halves, but for a word that needs a little more
})
