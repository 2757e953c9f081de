/*
 * Shows one overtime request for reading, with its basic details above its status. The request
 * arrives whole in the route's parameters and goes unchanged to both parts.
 */
import { useTranslation } from '@/core/i18n'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Fields } from '@/orlim/atoms/Fields'
import { BasicDetail, StatusAction } from './requestDetails'
import { useOvertimeRequestParam } from './routeParams'

/** A request for overtime that was decided, and lies in the past. */
export default function RequestDetail() {
  const { t } = useTranslation()
  // Nothing is fetched here, so whoever opens this screen has to pass the request along.
  const overtimeRequest = useOvertimeRequestParam()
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
