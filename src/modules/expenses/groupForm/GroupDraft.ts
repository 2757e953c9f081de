import { useEffect, useState } from 'react'

import { Model } from '@/data/rest'
import { LocalAttachment } from '@/data/stores/files'

import { FileChanges } from '../records/FileChanges'
import type { ExpenseGroup } from '../records/groups'

/** A paper of a group: one that the platform has, or one that was picked and goes up with the next save. */
export type GroupFile = ExpenseGroup['files'][number] | LocalAttachment

export const isPicked = (file: GroupFile): file is LocalAttachment => file instanceof LocalAttachment

interface GroupTexts {
  name: string
  description: string
}

/** What somebody writes about a group. The platform hears of it with the save. */
export class GroupDraft extends Model<GroupTexts> {
  readonly files = new FileChanges()

  constructor(group?: ExpenseGroup) {
    super({ name: '', description: '' })
    if (group) this.followGroup(group)
  }

  get name(): string {
    return this.get('name') ?? ''
  }

  get description(): string {
    return this.get('description') ?? ''
  }

  /** Somebody else may have written something meanwhile; what was touched here stays. */
  followGroup({ name, description, files }: ExpenseGroup) {
    this.follow({ name: name ?? '', description: description ?? '' })
    this.files.follow(files)
  }

  removeFile(file: GroupFile) {
    if (isPicked(file)) this.files.takeBack(file)
    else this.files.remove(file.id)
  }
}

export function useGroupDraft(group: ExpenseGroup | undefined) {
  const [draft] = useState(() => new GroupDraft(group))
  useEffect(() => {
    if (group) draft.followGroup(group)
  }, [draft, group])
  return draft
}
