import type { ComponentProps } from 'react'

import { Button } from '@/orlim/atoms/Button'

type ToolButtonProps = Pick<ComponentProps<typeof Button>, 'title' | 'onPress' | 'enabled' | 'loading'>

export const ToolButton = (props: ToolButtonProps) => (
  <Button fullWidth variant="ghost" size="400" {...props} />
)
