import { runInAction } from 'mobx'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'

/** Returns to the lists and closes all sheets, so that none reappears over the next position. */
export const leavePages = () =>
  runInAction(() => {
    SheetPositionPerpetual.setClose(false)
    SheetPositionPerpetual.setShowDetails(false)
    SheetPositionPerpetual.closeSheets()
    SheetPosition.closePerpetualRevokePositionDialog()
    SheetPosition.closePerpetualRevokeOrderDialog()
  })
