import { getMimetypeByName, withExtension } from '@/core/files'
import { t } from '@/core/i18n'
import { LocalAttachment } from '@/data/stores/files'
import type { FileRecord } from '@/platform/files'

/** The kind ends the name, unless nothing would open that: "list.txt.plain". */
function withKind(name: string, type: string | null) {
  const ending = `.${type?.split('/').at(-1)}`
  return type && getMimetypeByName(ending) === type ? name + ending : withExtension(name, type)
}

/** A picked file under the name by which the platform will list it: "Picture receipt.png.png". */
export function toAttachment({ uri, name, type: pickedType }: FileRecord): LocalAttachment {
  const { type = null } = new LocalAttachment({ uri, name, type: pickedType })
  const fileName = name ? withKind(name, type) : uri.split('/').at(-1)
  return new LocalAttachment({ uri, name: `${t('common.picture')} ${fileName}`, type })
}
