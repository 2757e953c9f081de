import { router } from 'expo-router'
import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useStackNavigation } from '@/core/navigation'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { EmployeeShowContent } from './EmployeeShowContent'
import { useEmployeeShowData } from './useEmployeeShowData'

/** Says that something went wrong and leads back, as soon as somebody would see it. */
function useLeaveAfterFailure(hasFailed: boolean) {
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
    if (hasFailed && isFocused) leave()
  }, [hasFailed, isFocused])
}

/** A colleague: who they are, how to reach them, whom they report to. */
export default function EmployeeShow() {
  const { employee, oldEmployee, isLoading, hasFailed, ...data } = useEmployeeShowData()
  useEffect(() => void log(logEvents.employees.employeeDetail), [])
  useLeaveAfterFailure(hasFailed)
  const isShown = !isLoading && employee && oldEmployee
  return (
    <ScreenProvider>
      <Screen loading={!isShown}>
        {isShown && <EmployeeShowContent {...data} employee={employee} oldEmployee={oldEmployee} />}
      </Screen>
    </ScreenProvider>
  )
}
