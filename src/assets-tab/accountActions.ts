import { navigator } from '@/navigation/route/navigator'
import { endDemo } from '@/trade/demo/endDemo'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PositionPanel } from '@/trade/sheet/panels/PositionPanel'

/** Opens the positions sheet on a kind of product. It shows real positions, so demo mode ends. */
export function showPositions(product: number) {
  endDemo()
  Panel.setVisible(true)
  Panel.setFunction(Modal.FUNC_POSITION)
  PositionPanel.setProduct(product)
}

export function hidePositions() {
  if (Panel.funcType === Modal.FUNC_POSITION) Panel.setVisible(false)
}

/** Opens the transfer of USDT from spot into an account. The trade panel comes back afterwards. */
export function openTransfer(defAcc?: number) {
  Panel.setPrevVisible(Panel.visible)
  hidePositions()
  navigator.navigate('transferPage', { coin: 'USDT', defAcc })
}
