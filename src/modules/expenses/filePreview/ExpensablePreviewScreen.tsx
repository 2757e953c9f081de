import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams, useStayOpen } from '@/core/navigation'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { FileContent } from '../components/attachments/FileContent'
import { useLocalCopy } from '../components/attachments/useLocalCopy'
import { useExpensables } from '../records/ExpensablesProvider'

/** A receipt of the expense that is being written. What is taken away here leaves the platform with the next save. */
export default function ExpensablePreviewScreen() {
  const { t } = useTranslation()
  const leaveScreen = useLeaveScreen()
  const { file, isErasable, copy } = useScreenParams(ROUTES.expensablePreviewscreen)
  const { workingCopyStore } = useExpensables()
  const fileCopy = useLocalCopy(file)
  useStayOpen(false) // the form below keeps whatever is done here

  const handleDelete = () => {
    workingCopyStore.get(copy)?.removeFile(file)
    leaveScreen()
  }
  const deletion = {
    label: t('common.delete'),
    value: 'delete',
    icon: 'delete',
    onPress: handleDelete,
  } as const
  return (
    <ScreenProvider
      title={t('screens.expenses.new_expense_form.document_detail')}
      actions={fileCopy.uri && isErasable ? [deletion] : []}
    >
      <FileContent file={file} copy={fileCopy} />
    </ScreenProvider>
  )
}
