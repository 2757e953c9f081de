import { useTranslation } from '@/core/i18n'
import { type WorkLocationType, WorkLocationTypes as Types } from '@/data/stores/attendance'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

const TYPES = [Types.WORK_FROM_HOME, Types.OFFICE, Types.BUSINESS_TRIP]

interface WorkLocationTypesProps {
  /** What was stored long ago may be none of them. */
  selected: string | null | undefined
  onChoose: (type: WorkLocationType) => void
}

/** Asks whether the work is done at home, at the office or on a trip. */
export function WorkLocationTypes({ selected, onChoose }: WorkLocationTypesProps) {
  const { t } = useTranslation()
  return (
    <ScreenProvider title={t('screens.home.clock_in.work_location.title')}>
      <Screen withScroll={false}>
        <Picker
          hasSearch={false}
          items={TYPES.map(value => ({
            value,
            label: t(`screens.home.clock_in.work_location.types.${value}`),
          }))}
          selectedValues={TYPES.filter(type => type === (selected || Types.WORK_FROM_HOME))}
          onValueChange={type => type && onChoose(type)}
        />
      </Screen>
    </ScreenProvider>
  )
}
