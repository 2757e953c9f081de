import { getCurrentAccessLocale, type useAccessActions } from '@/data/context'
import { beginAnew } from '@/session'

import { changeAccess } from '../records/changeAccess'

interface LanguageChange {
  updateAccess: ReturnType<typeof useAccessActions>['updateAccess']
  locale: string
}

/** The platform keeps the language with the person, and the next start of the app reads it there. */
export async function changeLanguage({ updateAccess, locale }: LanguageChange): Promise<void> {
  const isChanged = await changeAccess(
    () => updateAccess({ locale }),
    () => getCurrentAccessLocale() === locale,
  )
  if (!isChanged) throw new Error('The platform kept the language')
  await beginAnew()
}
