import type { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'

import type { ProductUpdateModel } from '../records/models'
import { useCreateUpsellRequest, ValidReasons } from './useCreateUpsellRequest'

interface UpsellButtonProps {
  productUpdate: ProductUpdateModel
  /** Hears how each press has ended. */
  postSubmit: (failed: boolean) => void
  /** Outlives the button: a request goes on while the sheet around it is closed and opened again. */
  request: ReturnType<typeof useSingleRun>
}

export function UpsellButton({ productUpdate, postSubmit, request }: UpsellButtonProps) {
  const { t } = useTranslation()
  const { create } = useCreateUpsellRequest()
  const handlePress = async () => {
    const failed = await create({
      requestReason: ValidReasons.MissingAddon,
      moduleRequested: productUpdate.chargebeeModuleName,
      requestSource: `Mobile product update - ${productUpdate.slug}`,
    })
    postSubmit(failed)
  }
  return (
    <Button
      title={t('product_updates.detail_page.bottom_sheet.label')}
      loading={request.isBusy}
      fullWidth
      onPress={() => void request.run(handlePress)}
    />
  )
}
