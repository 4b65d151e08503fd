/*
 * A text field with a button that opens a QR scanner. Typed and scanned addresses both go through
 * the parent's `onChangeText`, so the parent holds the only value. What is kept here is whether
 * the scanner is open and whether the camera may be used, which the scanner can update itself.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { checkPermission } from '@/components/ScanQRView/checkPermission'
import { ScanQRView } from '@/components/ScanQRView/ScanQRView'
import { PressableOpacity, Svg, Svgs } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { reach } from '../walletStyles'
import { TextField } from './TextField'

type Props = { label: string; placeholder: string; value: string; onChangeText: (address: string) => void }

/** About what the box can show. A longer address is repeated under it, so that all of it can be checked. */
const boxLength = 30

/** An address, typed or scanned. */
export function AddressField(props: Props) {
  const { t } = useTranslation()
  const screen = useNavigation()
  const [isScanning, setIsScanning] = useState(false)
  const [isCameraAllowed, setIsCameraAllowed] = useState(false)

  const onScan = async () => {
    const isAllowed = await checkPermission(t)
    // The question about the camera may stay open for a while. If the user has left the screen by
    // the time it is answered, the scanner must not open over another one.
    if (!screen.isFocused()) return
    Keyboard.dismiss()
    // Keeps the sheet's store in step with the keyboard that has just been dismissed.
    SheetPosition.setIsKeyBoardShow(false)
    setIsCameraAllowed(isAllowed)
    // Without permission the scanner stays closed.
    setIsScanning(isAllowed)
  }
  return (
    <>
      <TextField
        {...props}
        note={props.value.length > boxLength ? props.value : undefined}
        control={
          <PressableOpacity accessibilityLabel={t('kit.scan')} hitSlop={reach} onPress={onScan}>
            <Svg source={Svgs.assets.bxScan} width={20} stroke={appTheme.colors.black} />
          </PressableOpacity>
        }
      />
      <ScanQRView
        visible={isScanning}
        close={() => setIsScanning(false)}
        onScan={props.onChangeText}
        hasPermission={isCameraAllowed}
        updatePermission={setIsCameraAllowed}
      />
    </>
  )
}
