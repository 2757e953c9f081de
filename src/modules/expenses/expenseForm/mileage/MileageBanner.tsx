import { useTranslation } from '@/core/i18n'
import { Callout } from '@/orlim/atoms/Callout'

interface MileageBannerProps {
  /** Both in hundredths of the unit. */
  mileage: number | null
  calculatedMileage: number | null
  units: string
}

/** Tells that somebody claims another distance than the route has. */
export function MileageBanner({ mileage, calculatedMileage, units }: MileageBannerProps) {
  const { t } = useTranslation()
  if (!calculatedMileage || mileage === calculatedMileage) return null
  return (
    <Callout
      compact
      variant="warning"
      description={t('screens.expenses.mileage_banner.description', {
        calculatedMileage: calculatedMileage / 100,
        mileage: (mileage ?? 0) / 100,
        units,
      })}
    />
  )
}
