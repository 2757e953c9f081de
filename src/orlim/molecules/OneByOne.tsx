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
 * Shows each of its children once all above it have come, and nothing in it loads any more: an answer that came late would
 * push down what stands below it. All of them ask from the start. Once there they stay, whatever they ask for again.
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
      lookAgain() // only then: what has come may go on loading in its place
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
