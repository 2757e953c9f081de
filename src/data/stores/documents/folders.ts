/*
 * Turns folder records into what a screen shows of them: a translated title, an icon, the place in
 * the tree and whether documents can be added. The model's getters work this out from the record's
 * attributes at each read. The records live in one shared collection, which a logout empties.
 */
import { t, type TranslationKey } from '@/core/i18n'
import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

import { FOLDER_TYPES, type DocumentSpace } from './documentTypes'

export interface FolderAttributes {
  id: number
  /** A built-in folder is named after its type. */
  name: string
  type: string
  space: DocumentSpace
  identifier: string | null
  parent_folder_id: number | null
  root_parent_folder_id: number | null
}

/**
 * The keys are folder names, not types. Both expenses folders share one text. The key type admits
 * undefined, so that a record without a name can be looked up as well.
 */
const titles = new Map<string | undefined, TranslationKey>([
  ['adherence', 'screens.documents.folders.types.adherence'],
  ['payslip', 'screens.documents.folders.types.payslip'],
  ['contract', 'screens.documents.folders.types.contract'],
  ['hiring', 'screens.documents.folders.types.hiring'],
  ['id-document', 'screens.documents.folders.types.id-document'],
  ['novation', 'screens.documents.folders.types.novation'],
  ['sick-leave', 'screens.documents.folders.types.sick-leave'],
  ['tax', 'screens.documents.folders.types.tax'],
  ['social_insurance', 'screens.documents.folders.types.social_insurance'],
  ['expenses_company', 'screens.documents.folders.types.expenses'],
  ['expenses_employee', 'screens.documents.folders.types.expenses'],
])

export class FolderModel extends Model<FolderAttributes> {
  static urlRoot = '/folders'

  get type() {
    return this.get('type')
  }

  get space() {
    return this.get('space')
  }

  get identifier() {
    return this.get('identifier')
  }

  /**
   * 'payslip' is shown translated; 'Trips' isn't in the table and is shown as it stands; a missing
   * name gives an empty title.
   */
  get title(): string {
    const key = titles.get(this.get('name'))
    return key ? t(key) : (this.get('name') ?? '')
  }

  /**
   * Goes by the name, as the title does. A missing name, or one without an icon of its own, gets
   * the file folder.
   */
  get icon() {
    const name = this.get('name')
    if (name === FOLDER_TYPES.payslip) return 'advanced-folder-drawer'
    return name === FOLDER_TYPES.id_document ? 'advanced-folder-id' : 'advanced-folder-file'
  }

  get parentFolderId() {
    return this.get('parent_folder_id')
  }

  get rootParentFolderId() {
    return this.get('root_parent_folder_id')
  }

  /** A folder that was read without its place in the tree is none. */
  get isRootFolder(): boolean {
    return this.rootParentFolderId === null
  }

  /** Nobody can add documents to it. */
  get showOnly(): boolean {
    return this.type === FOLDER_TYPES.readonly || this.type === FOLDER_TYPES.readonly_employee
  }
}

export class FolderCollection extends CacheableCollection<FolderModel> {
  override url() {
    return '/folders'
  }

  override model() {
    return FolderModel
  }

  /** Where the certificates of sick leaves go. */
  get sickFolder(): FolderModel | undefined {
    // Undefined as long as the collection holds no folder of this type, so callers have to handle
    // that.
    return this.find({ type: FOLDER_TYPES.sick_leave })
  }
}

export const folderStore = createSingleton(FolderCollection, { emptiedAtLogout: true })
