import { observer } from 'mobx-react-lite'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { IntroPopupView } from './IntroPopupView'
import { useDailyPopUp } from './useDailyPopUp'

export const DailyPopUp = observer(() => {
  const { data, isVisible, handleClose } = useDailyPopUp()
  return (
    <ModalWindow isVisible={isVisible} onRequestClose={handleClose}>
      <IntroPopupView data={data} onClose={handleClose} />
    </ModalWindow>
  )
})
