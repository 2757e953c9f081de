import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { Keyboard } from 'react-native'

import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { type EmployeeModel, employeeStore } from '@/data/stores/people'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import type { EmployeeSettingsModel } from '../records/settings/EmployeeSettingsModel'

type Submit = () => Promise<void>

export interface EmployeeFormProps {
  employeeDetails: EmployeeSettingsModel
  currentEmployee: EmployeeModel
  /** Receives what the screen's button is to do. Without it there is no button. */
  setOnSubmit: (submit: Submit | undefined) => void
}

interface EmployeeFormScreenProps {
  title: string
  /** What the form is filled with, and how far that is. */
  details: { employee?: EmployeeSettingsModel; loading: boolean; hasFailed: boolean; retry: () => void }
  renderForm: (props: EmployeeFormProps) => ReactElement
}

/** The frame of a form about oneself: it shows the form once the platform has answered, and saves once at a time. */
export const EmployeeFormScreen = observer(function EmployeeFormScreen({
  title,
  details: { employee, loading, hasFailed, retry },
  renderForm,
}: EmployeeFormScreenProps) {
  const { t } = useTranslation()
  const [submit, setSubmit] = useState<Submit>()
  const { isBusy, run } = useSingleRun()
  const currentEmployee = employeeStore().current
  const isThere = !loading && !hasFailed && !!employee && !!currentEmployee

  const save = (action: Submit) => {
    Keyboard.dismiss() // what is typed while the save runs would be lost with it
    return run(action)
  }
  const renderContent = () => {
    if (hasFailed) return <LoadFailure onRetry={retry} />
    if (!isThere)
      return <TextComponent textAlign="center">{t('screens.profile.no_employee_found')}</TextComponent>
    return renderForm({
      employeeDetails: employee,
      currentEmployee,
      setOnSubmit: action => setSubmit(() => action),
    })
  }
  return (
    <ScreenProvider
      title={title}
      ctaTitle={t('screens.profile.cta_title')}
      showCTA={isThere}
      ctaEnabled={!isBusy}
      onPressCTA={submit && (() => void save(submit))}
    >
      <Screen loading={loading}>{renderContent()}</Screen>
    </ScreenProvider>
  )
})
