import { useMemo } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import type { SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

const fling = 800

/** Lets a finger pull the sheet down. A long or fast pull closes it; otherwise it springs back. */
export function useDragDown(
  { slideAnimated: offset, dim }: Record<'slideAnimated' | 'dim', SharedValue<number>>,
  height: number,
  handleEnd: (isMeantToClose: boolean) => void,
) {
  return useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetY([-10, 10])
        .onUpdate(({ translationY }) => {
          offset.value = Math.max(0, translationY)
          dim.value = 1 - offset.value / height
        })
        .onEnd(({ translationY, velocityY }) => {
          scheduleOnRN(handleEnd, translationY > height / 3 || velocityY > fling)
        }),
    [offset, dim, height, handleEnd],
  )
}
