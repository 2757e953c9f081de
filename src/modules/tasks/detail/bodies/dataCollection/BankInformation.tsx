/*
 * Pairs the bank form with a place to upload a certificate. useFormBank supplies fields and
 * starting values, and CategoryForm reports what is changed to the data collection provider.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { useFormBank } from '@/modules/personal_data'

import { DataCollectionCategory } from '../../../records'
import { CategoryForm } from './CategoryForm'
import { DataCollectionFileUpload } from './DataCollectionFileUpload'
import { type CategoryProps, useSectionParams } from './plainForms'
import { bankSchema } from './schemas'

export const BankInformation = observer((props: CategoryProps) => {
  const { t } = useTranslation()
  const { formSection, defaultValues } = useFormBank(useSectionParams(props))
  // The upload shows up just when the first category names a folder and the task an employee. It
  // leaves resolvesTask out, so a certificate doesn't close the task.
  return (
    <>
      <CategoryForm
        category={DataCollectionCategory.BankInformation}
        section={formSection}
        schema={bankSchema}
        defaultValues={defaultValues}
      />
      <DataCollectionFileUpload
        task={props.task}
        title={t('screens.tasks.types.data_collection.upload_certificate.title')}
        description={t('screens.tasks.types.data_collection.upload_certificate.description')}
      />
    </>
  )
})
