/*
 * Shows somebody's avatar and, on routes that allow it, lays the full-size photo over the page
 * after a press.
 */
import { useRoute } from 'expo-router/react-navigation'
import { useState } from 'react'

import { getAbsoluteImageUri } from '@/core/config'
import { ROUTES } from '@/core/navigation'
import { Avatar } from '@/orlim/atoms/Avatar'
import { PhotoOverlay } from '@/orlim/organisms/filePreview/PhotoOverlay'

import type { EmployeeDetailModel } from '../records/employees/EmployeeDetailModel'

/** Somebody's photo, which a press shows large. */
export function Photo({ employee }: { employee: EmployeeDetailModel }) {
  const { fullName, avatar, avatarFullSize } = employee
  // False only on the ROUTES.employeeShow route, where the avatar gets no onPress and the overlay
  // can't be opened.
  const hasOwnAddress = useRoute().name !== ROUTES.employeeShow
  const [isLarge, setIsLarge] = useState(false)
  // Without an address there is nothing to press, and an open overlay goes away if the address
  // does.
  const uri = getAbsoluteImageUri(avatarFullSize)
  return (
    <>
      <Avatar
        size="s80"
        label={fullName}
        avatarUri={avatar}
        fullSize={avatarFullSize}
        onPress={hasOwnAddress && uri ? () => setIsLarge(true) : undefined}
      />
      {isLarge && uri && <PhotoOverlay uri={uri} onClose={() => setIsLarge(false)} />}
    </>
  )
}
