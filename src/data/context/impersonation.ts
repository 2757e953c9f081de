import { hasSucceeded } from '@/data/http'
import { apiClient } from '@/data/rest'

async function isActing(as: 'staff' | 'admin'): Promise<boolean> {
  const answer = await apiClient().get<{ become?: boolean } | null>(`/accesses/${as}_become`)
  return hasSucceeded(answer) && answer.become === true
}

/** Whether the platform sees this session as one of a staff member who acts as the person. */
export const staffBecome = () => isActing('staff')

/** The same for an administrator of the company. */
export const adminBecome = () => isActing('admin')
