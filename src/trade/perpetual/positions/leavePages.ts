import { runInAction } from 'mobx'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'

/** Back to the lists, with nothing left open that would come up over the next position. */
export const leavePages = () =>
  runInAction(() => {
    SheetPositionPerpetual.setClose(false)
    SheetPositionPerpetual.setShowDetails(false)
    SheetPositionPerpetual.closeSheets()
    SheetPosition.closePerpetualRevokePositionDialog()
    SheetPosition.closePerpetualRevokeOrderDialog()
  })
