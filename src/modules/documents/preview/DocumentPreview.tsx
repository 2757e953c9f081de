import { ROUTES, useScreenParams } from '@/core/navigation'
import { NoPreviewAvailable } from '@/orlim/organisms/filePreview/NoPreviewAvailable'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** One paper. */
export default function DocumentPreview() {
  const { documentName } = useScreenParams(ROUTES.documentPreview)
  return (
    <ScreenProvider title={documentName}>
      <Screen>
        <NoPreviewAvailable />
      </Screen>
    </ScreenProvider>
  )
}
