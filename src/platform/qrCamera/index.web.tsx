import { lazy, Suspense } from 'react'

import { useLatestCallback } from '../useEffectEvent'
import type { QrCameraComponent, QrCameraProps } from './types'

/** The reader would fetch its engine from another host; public/ holds a copy of the installed version's. */
async function prepareReader() {
  const { prepareZXingModule } = await import('barcode-detector')
  prepareZXingModule({
    overrides: {
      locateFile: (path: string, folder: string) => (path.endsWith('.wasm') ? `/${path}` : folder + path),
    },
  })
}

const CameraPicture = lazy(async () => {
  await prepareReader()
  return import('./CameraPicture')
})

export const QrCamera = (({ onRead }: QrCameraProps) => (
  <Suspense>
    <CameraPicture onRead={useLatestCallback(onRead)} />
  </Suspense>
)) satisfies QrCameraComponent
