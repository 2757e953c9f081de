import { type ReactNode, useState } from 'react'

import { Button } from '@/orlim/atoms/Button'

interface OverlayStageProps {
  /** The story's own control. */
  visible: boolean
  children: (isVisible: boolean, hide: () => void) => ReactNode
}

/** Lets a dialog's story be closed from inside the dialog, and opened again without the controls panel. */
export function OverlayStage({ visible, children }: OverlayStageProps) {
  const [state, setState] = useState({ control: visible, isVisible: visible })
  if (state.control !== visible) setState({ control: visible, isVisible: visible })

  return (
    <>
      <Button title="Show" onPress={() => setState({ control: visible, isVisible: true })} />
      {children(state.isVisible, () => setState({ control: visible, isVisible: false }))}
    </>
  )
}
