import {
  Children,
  type PropsWithChildren,
  useCallback,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react'
import { View } from 'react-native'

import { Loader } from '@/orlim/atoms/Loader'
import { WaitContext } from '@/orlim/atoms/waitContext'

/**
 * Shows its children from the top down, each once nothing in it loads any more: a late answer would push down what stands
 * below it. All of them ask from the start. What is shown stays, also while it loads again.
 */
export function OneByOne({ children }: PropsWithChildren) {
  const [shown, setShown] = useState(0)
  return Children.toArray(children).map((part, index) => (
    <Part key={index} isShown={index < shown} isNext={index === shown} onComplete={() => setShown(index + 1)}>
      {part}
    </Part>
  ))
}

interface PartProps {
  isShown: boolean
  isNext: boolean
  onComplete: () => void
}

function Part({ isShown, isNext, onComplete, children }: PropsWithChildren<PartProps>) {
  const waiting = useRef(0)
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0)
  const wait = useCallback(() => {
    waiting.current += 1
    return () => {
      waiting.current -= 1
      lookAgain() // not when a wait begins: what is shown may load again in its place
    }
  }, [])
  useLayoutEffect(() => {
    if (isNext && waiting.current === 0) onComplete()
  })
  return (
    <>
      <WaitContext value={wait}>
        <View style={{ display: isShown ? 'contents' : 'none' }}>{children}</View>
      </WaitContext>
      {isNext && <Loader />}
    </>
  )
}
