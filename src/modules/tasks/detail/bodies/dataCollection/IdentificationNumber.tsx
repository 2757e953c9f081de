import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { LegalEntityCollection, type LegalEntityModel } from '@/data/stores/people'
import type { EmployeeSettingsModel } from '@/modules/people'
import { identifierStore, useFormIdentifier, validCountryIdentifier } from '@/modules/personal_data'
import { Loader } from '@/orlim/atoms/Loader'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { DataCollectionCategory, useEmployeeDataCollectionProvider } from '../../../records'
import { CategoryForm } from './CategoryForm'
import { DataCollectionFileUpload } from './DataCollectionFileUpload'
import { type CategoryProps, useSectionParams } from './plainForms'
import { identifierSchema } from './schemas'

/**
 * Where the person is employed, which decides about documents and numbers. Fetched apart from the shared legal entities:
 * those are one's own, and would be the colleague's from then on.
 */
function useLegalEntity({ id, country }: EmployeeSettingsModel) {
  const [legalEntity, setLegalEntity] = useState<LegalEntityModel>()
  const { loading } = useAsyncData(
    async isLatest => {
      const legalEntities = new LegalEntityCollection()
      await inTime(legalEntities.fetch({ data: { employee_id: id }, awaitForNetwork: true })).catch(
        () => undefined,
      )
      const found = legalEntities.at(0)
      // The numbers of where the person lives, as that is where they are saved.
      const keeper = validCountryIdentifier(country) ?? validCountryIdentifier(found?.country)
      if (keeper) await inTime(identifierStore().fetchOf(id, keeper)).catch(() => undefined)
      if (isLatest()) setLegalEntity(found)
    },
    [id],
  )
  return { legalEntity: loading ? undefined : legalEntity, loading }
}

/** Nothing can be filled in until it is known where the person is employed, and so nothing counts as right. */
function Unknown() {
  const { onValuesChange } = useEmployeeDataCollectionProvider()
  const report = useEffectEvent(() =>
    onValuesChange(DataCollectionCategory.IdentificationNumber, {}, false, false),
  )
  useEffect(() => report(), [])
  return null
}

const IdentifierForm = observer(({ employedIn, ...props }: CategoryProps & { employedIn?: string }) => {
  const { formSection, defaultValues } = useFormIdentifier({ ...useSectionParams(props), employedIn })
  return (
    <CategoryForm
      category={DataCollectionCategory.IdentificationNumber}
      section={formSection}
      schema={identifierSchema(employedIn)}
      defaultValues={defaultValues}
    />
  )
})

/** An identity document and the number of social security, with a copy of the document. */
export const IdentificationNumber = observer((props: CategoryProps) => {
  const { t } = useTranslation()
  const { legalEntity, loading } = useLegalEntity(props.employeeDetails)
  return (
    <>
      {legalEntity ? <IdentifierForm {...props} employedIn={legalEntity.country} /> : <Unknown />}
      {loading && <Loader />}
      <DataCollectionFileUpload
        task={props.task}
        title={t('screens.tasks.types.data_collection.id_certificate.title')}
        description={t('screens.tasks.types.data_collection.id_certificate.description')}
        cta={t('screens.tasks.types.data_collection.id_certificate.cta')}
      />
    </>
  )
})
