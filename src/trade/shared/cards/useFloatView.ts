import { useEffect } from 'react'
import { Platform } from 'react-native'
import { useTradeMode } from '../TradeMode'

/**
 * For a body of the positions sheet. On iOS, a page that scrolled behind it must be redrawn when it unmounts.
 */
export function useFloatView() {
  const { SheetPosition } = useTradeMode()
  useEffect(() => {
    if (Platform.OS === 'ios') SheetPosition.setIsPositionFloatViewShow(true)
    return () => {
      SheetPosition.setIsPositionFloatViewShow(false)
      if (SheetPosition.isChartScrollViewMove) SheetPosition.nudgePage()
    }
  }, [SheetPosition])
}
