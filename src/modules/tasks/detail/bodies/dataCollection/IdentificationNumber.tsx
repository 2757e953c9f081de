/*
 * Collects identity document and social security number, whose fields depend on the country of
 * employment. IdentificationNumber has fetchEmployer find the legal entity, and IdentifierForm
 * then builds fields and schema from its country. Until there is one, Unknown holds the form's
 * place and reports the category as not valid. The upload of a copy stands below in either case.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { unlessRefused } from '@/data/http'
import type { EmployeeSettingsModel } from '@/modules/people'
import {
  fetchLegalEntityOf,
  identifierStore,
  shownIdentifierCountry,
  useFormIdentifier,
} from '@/modules/personal_data'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { DataCollectionCategory, useEmployeeDataCollectionProvider } from '../../../records'
import { CategoryForm } from './CategoryForm'
import { DataCollectionFileUpload } from './DataCollectionFileUpload'
import { type CategoryProps, useSectionParams } from './plainForms'
import { identifierSchema } from './schemas'

/** Where the person is employed, which decides about documents and numbers, once those that are known have come, too. */
async function fetchEmployer({ id, country }: EmployeeSettingsModel) {
  // Has to come first: its country helps to settle whose identifiers are asked for next.
  const legalEntity = await fetchLegalEntityOf(id)
  const keeper = shownIdentifierCountry(country, legalEntity?.country)
  // Without a country nothing is asked for. Otherwise the wait ends before the entity is returned,
  // so the form isn't mounted while the identifiers are still on their way.
  if (keeper) await unlessRefused(identifierStore().fetchOf(id, keeper))
  return legalEntity
}

/** Nothing can be filled in until it is known where the person is employed, and so nothing counts as right. */
function Unknown() {
  // Draws nothing; it is mounted for its report.
  const { onValuesChange } = useEmployeeDataCollectionProvider()
  const report = useEffectEvent(() =>
    onValuesChange(DataCollectionCategory.IdentificationNumber, {}, false, false),
  )
  // Reports once per mounting. If the form gives way to it again, it is mounted anew and so
  // reports again.
  useEffect(() => report(), [])
  return null
}

/**
 * The employer's country shapes both the fields and the schema, so the two have to be given the
 * same one. movesTo comes from the provider and goes into the section on each render.
 */
const IdentifierForm = observer(({ employedIn, ...props }: CategoryProps & { employedIn?: string }) => {
  const { movesTo } = useEmployeeDataCollectionProvider()
  const { formSection, defaultValues } = useFormIdentifier({ ...useSectionParams(props), employedIn })
  return (
    <CategoryForm
      category={DataCollectionCategory.IdentificationNumber}
      section={formSection(movesTo)}
      schema={identifierSchema(employedIn)}
      defaultValues={defaultValues}
    />
  )
})

/** An identity document and the number of social security, with a copy of the document. */
export const IdentificationNumber = observer((props: CategoryProps) => {
  const { t } = useTranslation()
  const { employeeDetails } = props
  const load = () => fetchEmployer(employeeDetails)
  // Tied to the id, so a new details object for the same person doesn't load again.
  const { data: legalEntity, loading, hasFailed, retry } = useAsyncData(load, [employeeDetails.id])
  // The entity alone chooses between form and Unknown. If loading ends without an entity and
  // without a failure, Unknown stays and the category remains not valid. Loader and failure stand
  // below as additions, not as replacements.
  return (
    <>
      {legalEntity ? <IdentifierForm {...props} employedIn={legalEntity.country} /> : <Unknown />}
      {loading && <Loader />}
      {hasFailed && <LoadFailure isPart onRetry={retry} />}
      <DataCollectionFileUpload
        task={props.task}
        title={t('screens.tasks.types.data_collection.id_certificate.title')}
        description={t('screens.tasks.types.data_collection.id_certificate.description')}
        cta={t('screens.tasks.types.data_collection.id_certificate.cta')}
      />
    </>
  )
})
