import { log, logEvents } from '@/core/analytics'
import type { DemoParams } from '@/core/config'
import { t } from '@/core/i18n'
import { checkLatestVersion } from '@/core/updates'
import { showAlert, showAlertAtOnce } from '@/platform/alert'
import { linking } from '@/platform/linking'

import { demoStore } from './demoStore'

interface DemoOffer {
  params?: DemoParams
  /** The person would rather not, or has to update the app first. */
  dismissDemoPrompt?: () => void
}

/** Asks whether to start a demo. A demo shows what is new, so an older app is sent to the store instead. */
export async function startDemo({ params, dismissDemoPrompt }: DemoOffer): Promise<void> {
  const { needsUpdate, storeUrl } = await checkLatestVersion()
  if (needsUpdate) return promptRequestUpdate(storeUrl, dismissDemoPrompt)

  const handleStart = () => {
    log(logEvents.demo.submit)
    void demoStore().enableDemo(params)
  }
  showAlert(t('demo.start.title'), t('demo.start.description'), [
    { text: t('demo.common.cancel'), style: 'cancel', onPress: dismissDemoPrompt },
    { text: t('demo.start.cta'), onPress: handleStart },
  ])
}

export function promptRequestUpdate(storeUrl: string | null, onClosed?: () => void): void {
  const handleUpdate = () => {
    onClosed?.()
    void linking.open(storeUrl ?? linking.createAddress(''))
  }
  showAlert(t('demo.requirements.app_version.title'), t('demo.requirements.app_version.description'), [
    { text: t('demo.common.cancel'), style: 'cancel', onPress: onClosed },
    { text: t('demo.requirements.app_version.cta'), isPreferred: true, onPress: handleUpdate },
  ])
}

/** The properties tell analytics where the demo was ended from. */
export function promptFinishDemo(properties: { source: 'button' | 'link' }): void {
  const ask = properties.source === 'button' ? showAlertAtOnce : showAlert // the button also stands where the app is covered
  ask(t('demo.end.title'), t('demo.end.description'), [
    { text: t('demo.common.cancel'), style: 'destructive' },
    { text: t('demo.common.end'), onPress: () => void demoStore().disableDemo(properties) },
  ])
}
