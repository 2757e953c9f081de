/*
 * Shows an overtime request without any way to change it: first what was asked for, then the
 * decision. Both parts read the same record from the route, and nothing is fetched here for the
 * request itself.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Fields } from '@/orlim/atoms/Fields'
import { BasicDetail, StatusAction } from './requestDetails'

/** A request for overtime that was decided, and lies in the past. */
export default function RequestDetail() {
  const { t } = useTranslation()
  const { overtimeRequest } = useScreenParams(ROUTES.clockInOvertimeRequestRequestDetail)
  return (
    <ScreenProvider title={t('screens.clock_in.overtime_request.add')}>
      <Screen>
        <Fields>
          <BasicDetail overtimeRequest={overtimeRequest} />
          <StatusAction overtimeRequest={overtimeRequest} />
        </Fields>
      </Screen>
    </ScreenProvider>
  )
}
