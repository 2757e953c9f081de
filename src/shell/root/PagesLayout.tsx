import { Stack } from 'expo-router'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { lateComponent, useControlAndroidBackHandler } from '@/core/hooks'
import { pagesStore } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'

const PhotoOverlay = lateComponent(() => import('@/orlim/organisms/filePreview/PhotoOverlay'))

/** A photo that was pressed on one of the pages, and goes with them. */
const PagePhoto = observer(function PagePhoto() {
  const { photo } = pagesStore()
  const close = () => pagesStore().setPhoto(undefined)
  useEffect(() => close, [])
  return photo && <PhotoOverlay uri={photo} onClose={close} />
})

/** The screens of signed-in people that have an address of their own, and lie over the tabs. */
export function PagesLayout() {
  useControlAndroidBackHandler({ enabled: true }) // or the screens below would answer, which are still there
  return (
    <>
      <Stack screenOptions={headerlessScreenOptions} />
      <PagePhoto />
    </>
  )
}
