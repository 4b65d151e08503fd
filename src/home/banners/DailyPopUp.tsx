/*
 * Loads the pop-up's pictures out of sight and shows the window once useDailyPopUp allows it. Each
 * invisible image reports its load or error to handlePicture, which ends the wait for that address
 * and so unmounts the image. The window then gets only the banners whose pictures have come.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { Image } from '@/components/pictures/Image'
import { IntroPopupView } from './IntroPopupView'
import { useDailyPopUp } from './useDailyPopUp'

export const DailyPopUp = observer(() => {
  const { data, awaited, isVisible, handlePicture, handleClose } = useDailyPopUp()
  return (
    <>
      {awaited.map((url) => (
        <Image
          key={url}
          source={{ uri: url }}
          style={styles.awaited}
          accessible={false}
          onLoad={() => handlePicture(url, true)}
          onError={() => handlePicture(url, false)}
        />
      ))}
      <ModalWindow isVisible={isVisible} onRequestClose={handleClose}>
        <IntroPopupView data={data} onClose={handleClose} />
      </ModalWindow>
    </>
  )
})

const styles = StyleSheet.create({
  // A phone loads nothing for a view without a size.
  awaited: { position: 'absolute', width: 1, height: 1, opacity: 0 },
})
