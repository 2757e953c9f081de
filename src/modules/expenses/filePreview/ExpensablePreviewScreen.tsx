import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { type Attachment, downloadFileToStorage } from '@/data/stores/files'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { FileContent } from '../components/attachments/FileContent'
import { useExpensables } from '../records/ExpensablesProvider'

/** Brings a file of the platform to the device, where it can be shown; what was picked there is there already. */
function useLocalCopy({ resource, sanitizedFilename }: Attachment) {
  const load = () => downloadFileToStorage(resource, sanitizedFilename)
  const { data: uri, ...answer } = useAsyncData(load, [resource, sanitizedFilename])
  return { ...answer, uri }
}

/** A receipt of the expense that is being written. What is taken away here leaves the platform with the next save. */
export default function ExpensablePreviewScreen() {
  const { t } = useTranslation()
  const leaveScreen = useLeaveScreen()
  const { file, isErasable, copy } = useScreenParams(ROUTES.expensablePreviewscreen)
  const { workingCopyStore } = useExpensables()
  const { uri, loading, hasFailed, retry } = useLocalCopy(file)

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
      actions={uri && isErasable ? [deletion] : []}
    >
      <Screen isWide withScroll={false} loading={loading}>
        {hasFailed ? <LoadFailure onRetry={retry} /> : <FileContent uri={uri} contentType={file.type} />}
      </Screen>
    </ScreenProvider>
  )
}
