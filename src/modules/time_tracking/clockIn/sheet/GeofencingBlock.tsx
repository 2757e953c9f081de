/*
 * Compares the position found with the workplace and lets that decide both the words and the
 * button below them. An unknown workplace leaves only closing; a position outside it allows one
 * new search and then giving up; anything else gets the confirm button, which may be switched off.
 * The workplace comes from the store, the position from `finding`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { type Translate, useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { hasCoordinates, isOutside } from '../position/distance'
import { geolocatedClockInStore } from '../actions/geolocatedClockInStore'
import { MapLoading } from './MapLoading'
import { ConfirmButton, ResultPage, type ResultProps } from './ResultPage'
import type { Finding } from './useFinding'

/**
 * The order matters: without a known place `isAway` says nothing, and a rough position is told
 * before the distance is. So somebody who is away with a rough position reads `bad_accuracy`,
 * while the button below offers another try.
 */
function describe(t: Translate, { position, isAccurate }: Finding, isAway: boolean, isPlaceKnown: boolean) {
  if (!isPlaceKnown) {
    return {
      title: t('screens.home.clock_in.geolocation_block.reminder.title'),
      description: t('screens.home.clock_in.geolocation_block.reminder.description'),
    }
  }
  if (isAccurate) {
    return isAway
      ? {
          title: t('screens.home.clock_in.geolocation_block.outside_area.title'),
          description: t('screens.home.clock_in.geolocation_block.outside_area.description'),
        }
      : {
          title: t('screens.home.clock_in.geolocation.good_accuracy.title'),
          description: t('screens.home.clock_in.geolocation.good_accuracy.description'),
        }
  }
  return {
    title: t('screens.home.clock_in.geolocation.bad_accuracy.title'),
    description: position?.precisionGranted
      ? t('screens.home.clock_in.geolocation_block.bad_accuracy.description', {
          defaultValue: t('screens.home.clock_in.geolocation.bad_accuracy.description'),
        })
      : t('screens.home.clock_in.geolocation_block.precision_off.description'),
  }
}

interface GeofencingBlockProps extends ResultProps {
  watchPosition: () => Promise<void>
}

/** Only somebody at the workplace may clock in. They get a second try: positions jump between houses. */
export const GeofencingBlock = observer(function GeofencingBlock({
  finding,
  permission,
  handlePrimaryCtaPress,
  watchPosition,
}: GeofencingBlockProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const { workplace, reload, close } = geolocatedClockInStore()
  const [hasTriedAgain, setHasTriedAgain] = useState(false)
  // Comes after the hooks, as React needs the same hooks in each render. The component stays
  // mounted while it loads, so `hasTriedAgain` outlives the second search.
  if (finding.loading) return <MapLoading />

  const { position } = finding
  const isPlaceKnown = hasCoordinates(workplace)
  // No position counts as not away; `renderButton` then shows the confirm button, switched off.
  const isAway = position !== null && isOutside(position.coords, workplace)
  const tryAgain = () => {
    setHasTriedAgain(true)
    reload()
    // The first watch was stopped when its search ended, so the new search needs one of its own.
    void watchPosition()
  }
  const giveUp = () => {
    close()
    showToast(t('screens.home.clock_in.geolocation.no_clock'), 'error')
  }

  const renderButton = () => {
    if (!isPlaceKnown) return <Button fullWidth title={t('common.close')} onPress={close} />
    // Not being away isn't enough: while precise location is off, or the permission is still null,
    // the button stays off.
    if (!isAway) {
      return (
        <ConfirmButton
          enabled={position !== null && permission?.precisionGranted === true}
          onPress={handlePrimaryCtaPress}
        />
      )
    }
    return hasTriedAgain ? (
      <Button fullWidth title={t('screens.home.clock_in.geolocation.try_again_to_clock')} onPress={giveUp} />
    ) : (
      <Button fullWidth title={t('screens.home.clock_in.geolocation.try_again')} onPress={tryAgain} />
    )
  }

  return (
    <ResultPage finding={finding} permission={permission} {...describe(t, finding, isAway, isPlaceKnown)}>
      {renderButton()}
    </ResultPage>
  )
})
