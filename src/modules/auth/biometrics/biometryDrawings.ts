/*
 * Picks one of three drawings for a kind of biometry and a state: in use comes first, then
 * offered, then idle.
 */
import type { ComponentType } from 'react'

import { Facial } from '@/orlim/illustrations/Facial'
import { FacialActive } from '@/orlim/illustrations/FacialActive'
import { FacialNeutral } from '@/orlim/illustrations/FacialNeutral'
import { Fingerprint } from '@/orlim/illustrations/Fingerprint'
import { FingerprintActive } from '@/orlim/illustrations/FingerprintActive'

import { BiometryTypes } from '../records/biometry'

const fingerprint = { active: FingerprintActive, neutral: Fingerprint, idle: Fingerprint }

/**
 * With all four types listed, the lookup finds a drawing for each; a type added to the enum
 * without an entry here still compiles and yields undefined, as the record is Partial.
 */
const drawings: Partial<Record<BiometryTypes, Record<'active' | 'neutral' | 'idle', ComponentType>>> = {
  [BiometryTypes.FINGERPRINT]: fingerprint,
  [BiometryTypes.IRIS]: fingerprint,
  [BiometryTypes.UNKNOWN]: fingerprint,
  [BiometryTypes.FACIAL_RECOGNITION]: { active: FacialActive, neutral: FacialNeutral, idle: Facial },
}

/** What the device recognises people by, as a drawing; `neutral` is for a face that is only being offered. */
export const getBiometricIllustration = (type: BiometryTypes, active: boolean, neutral: boolean) =>
  drawings[type]?.[active ? 'active' : neutral ? 'neutral' : 'idle']
