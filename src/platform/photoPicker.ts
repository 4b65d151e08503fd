import * as ImagePicker from 'expo-image-picker'
import { Platform } from 'react-native'

export type PickedPhoto = { uri: string /** The MIME type. */; type: string; fileName: string }

function firstOf({ canceled, assets }: ImagePicker.ImagePickerResult): PickedPhoto | undefined {
  const asset = canceled ? undefined : assets?.[0]
  if (!asset) return undefined
  const { uri, mimeType: type = 'image/jpeg', fileName } = asset
  // Android has converted it by now, but gives the old type and name.
  if (Platform.OS === 'android' && /hei[cf]$/.test(type))
    return { uri, type: 'image/jpeg', fileName: 'photo.jpeg' }
  return { uri, type, fileName: fileName || `photo.${type.split('/')[1]}` }
}

const options: ImagePicker.ImagePickerOptions = {
  // A picture as it was taken has many megabytes: too much for an upload on the way.
  quality: 0.5,
}

/** A picture from the camera or the library; undefined when the user cancels. */
export const photoPicker = {
  async takePhoto(): Promise<PickedPhoto | undefined> {
    const { granted } = await ImagePicker.requestCameraPermissionsAsync()
    if (!granted) throw new Error('Camera permission denied')
    return firstOf(await ImagePicker.launchCameraAsync(options))
  },
  async choosePhoto(): Promise<PickedPhoto | undefined> {
    // After a choice in its newer picker, iOS 27.1 closes the app. Editing opens the older one.
    const allowsEditing = Platform.OS === 'ios'
    return firstOf(await ImagePicker.launchImageLibraryAsync({ ...options, allowsEditing }))
  },
}
