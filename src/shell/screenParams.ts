import type { InnerScreen, PreviewFileType, ROUTES } from '@/core/navigation'
import type { DemoLink } from '@/session/demo'

/** A file to look at: one that lies on the device, or one of the platform and the name to keep it under. */
export interface PreviewFile {
  /** Absent for files that the app can't show. */
  type?: PreviewFileType
  localUri?: string
  uriToDownload?: string
  filename?: string
}

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.demoStart]: DemoLink | undefined
    /** The tabs that somebody is sent back to from a screen above them. */
    [ROUTES.bottomNavigatorScreen]: InnerScreen<typeof ROUTES.homeTab>
    [ROUTES.previewModal]: PreviewFile & {
      /** With it, the file can be removed here. */
      onDelete?: () => Promise<unknown>
      onClose?: () => void
    }
  }
}
