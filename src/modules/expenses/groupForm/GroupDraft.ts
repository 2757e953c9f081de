import { useEffect } from 'react'

import { LocalAttachment } from '@/data/stores/files'
import { Model, useDraft } from '@/data/rest'

import type { ExpenseGroup } from '../records/groups'

/** A paper of a group: one that the platform has, or one that was picked and goes up with the next save. */
export type GroupFile = ExpenseGroup['files'][number] | LocalAttachment

export const isPicked = (file: GroupFile): file is LocalAttachment => file instanceof LocalAttachment

interface GroupDraftAttributes {
  id: number
  name: string
  description: string
  files: readonly LocalAttachment[]
  filesIdToRemove: readonly number[]
}

/** What somebody writes about a group. The platform hears of it with the save. */
export class GroupDraft extends Model<GroupDraftAttributes> {
  get name(): string {
    return this.get('name') ?? ''
  }

  get description(): string {
    return this.get('description') ?? ''
  }

  get files(): readonly LocalAttachment[] {
    return this.get('files') ?? []
  }

  get filesIdToRemove(): readonly number[] {
    return this.get('filesIdToRemove') ?? []
  }

  /** Somebody else may have written something meanwhile; what was typed here stays. */
  followGroup(group: ExpenseGroup) {
    this.follow(textsOf(group))
  }

  addFiles(files: readonly LocalAttachment[]) {
    this.set({ files: [...this.files, ...files] })
  }

  removeFile(file: GroupFile) {
    if (isPicked(file)) this.set({ files: this.files.filter(other => other !== file) })
    else this.set({ filesIdToRemove: [...this.filesIdToRemove, file.id] })
  }
}

const textsOf = (group: ExpenseGroup | undefined) => ({
  name: group?.name ?? '',
  description: group?.description ?? '',
})

export function useGroupDraft(group: ExpenseGroup | undefined) {
  const draft = useDraft(
    'expense group',
    () => new GroupDraft({ id: group?.id, ...textsOf(group), files: [], filesIdToRemove: [] }),
  )
  useEffect(() => {
    if (group) draft.followGroup(group)
  }, [draft, group])
  return draft
}
