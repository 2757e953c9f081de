import { lazy, Suspense, useEffect, useRef } from 'react'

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

export const QrCamera = (({ onRead }: QrCameraProps) => {
  // The library keeps the first listener for good.
  const latest = useRef(onRead)
  useEffect(() => {
    latest.current = onRead
  })
  return (
    <Suspense>
      <CameraPicture onRead={text => latest.current(text)} />
    </Suspense>
  )
}) satisfies QrCameraComponent
