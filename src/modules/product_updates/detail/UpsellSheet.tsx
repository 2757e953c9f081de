/*
 * Wraps a bottom sheet, which is opened and closed by calls, so that its parent can steer it with
 * isOpen. The button inside sends the request and reports how it ended; the sheet then shows a
 * toast and closes itself. Closing reaches the parent through onClose, which is expected to set
 * isOpen back to false.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { ProductUpdateModel } from '../records/models'
import { UpsellButton } from './UpsellButton'

interface UpsellSheetProps {
  productUpdate: ProductUpdateModel
  isOpen: boolean
  /** Hears of it however the sheet was closed. */
  onClose: () => void
}

/** Offers to be contacted about an add-on. */
export function UpsellSheet({ productUpdate, isOpen, onClose }: UpsellSheetProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const sheet = useRef<BottomSheetHandle>(null)
  const request = useSingleRun()
  // Runs after mounting and when isOpen changes, by which time the ref is filled. Drawing the
  // sheet again with the same value neither opens nor closes it.
  useEffect(() => {
    if (isOpen) sheet.current?.open()
    else sheet.current?.close()
  }, [isOpen])

  // Runs for a failure as well as for a success, and also when the sheet was closed while the
  // request went on: the toast tells the outcome either way.
  const handleEnd = (failed: boolean) => {
    showToast(
      t(`product_updates.detail_page.bottom_sheet.toast.${failed ? 'error' : 'success'}`),
      failed ? 'error' : 'success',
    )
    sheet.current?.close()
  }
  return (
    <BottomSheetComponent ref={sheet} fitContent cantExpand closeCallback={onClose}>
      <View style={styles.content}>
        <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
          {t('product_updates.detail_page.bottom_sheet.title')}
        </TextComponent>
        <TextComponent fontSize="16" color="grey800" style={styles.text}>
          {t('product_updates.detail_page.bottom_sheet.description')}
        </TextComponent>
        <UpsellButton productUpdate={productUpdate} postSubmit={handleEnd} request={request} />
      </View>
    </BottomSheetComponent>
  )
}

const styles = StyleSheet.create({
  content: { gap: spacing.xs, padding: spacing.md },
  text: { marginBottom: spacing.md },
})
