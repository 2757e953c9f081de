import type { DocumentSpace, FolderModel } from '@/data/stores/documents'
import { employeeStore, type LegalEntityModel } from '@/data/stores/people'

import type { DocumentsRecord } from './DocumentsProvider'
import { getFoldersBySpace, SPACES } from './spaces'

/** Folders for papers that only the authorities of one country ask for. */
const countryFolders: Record<string, readonly string[]> = {
  es: ['modelo_145_employee_es'],
  mx: [
    'sat_country_default_mx',
    'imss_country_default_mx',
    'carta_renuncia_country_default_mx',
    'equipo_utilitario_country_default_mx',
  ],
}
const ofSomeCountry = Object.values(countryFolders).flat()

/** Leaves out the folders of other countries. */
export const legalEntityFolderFilter = (
  { country = '' }: Pick<LegalEntityModel, 'country'>,
  folders: readonly FolderModel[],
) =>
  folders.filter(
    ({ identifier }) =>
      !identifier || !ofSomeCountry.includes(identifier) || countryFolders[country]?.includes(identifier),
  )

/** The folders of a space in which the person can find something again: their own papers follow their country. */
export function getOfferedFolders(space: DocumentSpace | undefined, record: DocumentsRecord) {
  const folders = getFoldersBySpace(space, record).toArray()
  const legalEntity = record.legalEntities.at(0)
  const isPersonal = space !== SPACES.COMPANY_INTERNAL && space !== SPACES.COMPANY_PUBLIC
  return isPersonal && employeeStore().current && legalEntity
    ? legalEntityFolderFilter(legalEntity, folders)
    : folders
}
