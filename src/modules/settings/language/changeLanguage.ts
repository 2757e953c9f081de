import type { useAccessActions } from '@/data/context'

import { beginAnew } from '../records/beginAnew'

interface LanguageChange {
  updateAccess: ReturnType<typeof useAccessActions>['updateAccess']
  locale: string
}

/** The platform keeps the language with the person, and the next start of the app reads it there. */
export async function changeLanguage({ updateAccess, locale }: LanguageChange): Promise<void> {
  if (!(await updateAccess({ locale }))) throw new Error('The platform kept the language')
  await beginAnew()
}
