import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'

export type QrCameraProps = {
  /** Gets the text of a QR code in view, again and again while it stays there. */
  onCode: (text: string) => void
}

/** The picture of the back camera, searched for QR codes by the system. */
export const QrCamera = ({ onCode }: QrCameraProps) => (
  <CameraView
    testID="camera"
    style={StyleSheet.absoluteFill}
    facing="back"
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onCode(data)}
  />
)
