export type CameraAccess = 'granted' | 'refused' | 'unavailable'

/** Whether the camera may be used. Prompts the user if the system still allows that. */
export async function cameraAccess(): Promise<CameraAccess> {
  const { Camera } = await import('expo-camera')
  const known = await Camera.getCameraPermissionsAsync()
  const { granted } =
    known.granted || !known.canAskAgain ? known : await Camera.requestCameraPermissionsAsync()
  return granted ? 'granted' : 'refused'
}
