/*
 * Shows the result of the search without comparing it to the workplace, and lets the person
 * confirm whenever there is a position, however rough.
 */
import { useTranslation } from '@/core/i18n'

import { MapLoading } from './MapLoading'
import { ConfirmButton, ResultPage, type ResultProps } from './ResultPage'

/** Anybody may clock in from anywhere; the manager sees from where. */
export function GeofencingAlert({ finding, permission, handlePrimaryCtaPress }: ResultProps) {
  const { t } = useTranslation()
  if (finding.loading) return <MapLoading />

  const { position, isAccurate } = finding
  const quality = isAccurate ? 'good_accuracy' : 'bad_accuracy'
  // A rough position without `precisionGranted`, or none at all, keeps the `bad_accuracy` title
  // but gets the `precision_off` description.
  const subject = isAccurate || position?.precisionGranted ? quality : 'precision_off'
  return (
    <ResultPage
      finding={finding}
      permission={permission}
      title={t(`screens.home.clock_in.geolocation.${quality}.title`)}
      description={t(`screens.home.clock_in.geolocation.${subject}.description`)}
    >
      <ConfirmButton enabled={position !== null} onPress={handlePrimaryCtaPress} />
    </ResultPage>
  )
}
