import { t } from '@/core/i18n'
import { LocalAttachment } from '@/data/stores/files'
import type { FileRecord } from '@/platform/files'

/** A picked file under the name by which the platform will list it: "Picture receipt.png.png", its kind always last. */
export function toAttachment({ uri, name, type: pickedType }: FileRecord): LocalAttachment {
  const { type } = new LocalAttachment({ uri, name, type: pickedType })
  const kind = type?.split('/').at(-1)
  const fileName = name ? [name, kind].filter(Boolean).join('.') : uri.split('/').at(-1)
  return new LocalAttachment({ uri, name: `${t('common.picture')} ${fileName}`, type })
}
