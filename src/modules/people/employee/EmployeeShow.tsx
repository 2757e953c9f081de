import { router } from 'expo-router'
import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useStackNavigation } from '@/core/navigation'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { EmployeeShowContent } from './EmployeeShowContent'
import { useEmployeeShowData } from './useEmployeeShowData'

/** Says that something went wrong and leads back, as soon as somebody would see it: there is no such person. */
function useLeaveWithout(isMissing: boolean) {
  const { t } = useTranslation()
  const showToast = useToast()
  const navigation = useStackNavigation()
  const isFocused = useIsFocused()
  const leave = useEffectEvent(() => {
    showToast(t('common.error'), 'error')
    if (navigation.canGoBack()) navigation.goBack()
    else router.replace('/') // somebody began with this page's own address
  })
  useEffect(() => {
    if (isMissing && isFocused) leave()
  }, [isMissing, isFocused])
}

/** A colleague: who they are, how to reach them, whom they report to. */
export default function EmployeeShow() {
  const { employee, oldEmployee, isLoading, hasFailed, retry, ...data } = useEmployeeShowData()
  useEffect(() => void log(logEvents.employees.employeeDetail), [])
  const isShown = !isLoading && !hasFailed && employee && oldEmployee
  useLeaveWithout(!isLoading && !hasFailed && !isShown)
  return (
    <ScreenProvider>
      <Screen loading={!isShown && !hasFailed}>
        {hasFailed && <LoadFailure onRetry={retry} />}
        {isShown && <EmployeeShowContent {...data} employee={employee} oldEmployee={oldEmployee} />}
      </Screen>
    </ScreenProvider>
  )
}
