import { authStore, promptSingleSignOnInterface, useLoggedIn } from '@/session'
import { useTranslation } from '@/core/i18n'
import type { SignInPage } from '@/platform/authSession'

import { cleanSlate } from './cleanSlate'

/**
 * Signs in on an identity provider's page and tells when that came to nothing. Rejects when there was
 * no page to show.
 */
export function useSingleSignOn(tellProblem: (message: string) => void) {
  const { t } = useTranslation()
  const { setIsLoggedIn } = useLoggedIn()

  return async (identityProvider: string, page: SignInPage) => {
    await cleanSlate()
    const result = await promptSingleSignOnInterface(identityProvider, {
      cacheSession: authStore().cacheSocial,
      page,
    })
    if (result.type === 'success') {
      await setIsLoggedIn(true) // at once: the session stands, and nobody can go back from it any more
    } else if (result.type !== 'overtaken') {
      tellProblem(t('screens.login.sso_login_error', { providerName: identityProvider }))
    }
    return result
  }
}
