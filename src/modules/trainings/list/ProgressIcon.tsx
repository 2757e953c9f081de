/*
 * Picks the sign for a course's progress: an icon while it is under way, a green check once
 * completed, otherwise the bare mark.
 */
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { StatusMark } from '../components/StatusMark'
import type { TrainingAttendanceStatus } from '../records/statuses'

export function ProgressIcon({ status }: { status: TrainingAttendanceStatus }) {
  if (status === 'inProgress') return <TokenIcon name="in-progress" size="s24" color="tangerine1000" />
  return status === 'completed' ? <StatusMark icon="check" color="green500" /> : <StatusMark />
}
