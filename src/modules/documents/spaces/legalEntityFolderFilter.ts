import type { FolderModel } from '@/data/stores/documents'
import type { LegalEntityModel } from '@/data/stores/people'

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
