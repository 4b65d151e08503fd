import * as ImagePicker from 'expo-image-picker'

export type PickedPhoto = { uri: string /** The MIME type. */; type: string; fileName: string }

function firstOf({ canceled, assets }: ImagePicker.ImagePickerResult): PickedPhoto | undefined {
  const asset = canceled ? undefined : assets?.[0]
  if (!asset) return undefined
  const type = asset.mimeType || 'image/jpeg'
  return { uri: asset.uri, type, fileName: asset.fileName || `photo.${type.split('/')[1]}` }
}

/** A picture from the camera or the library; undefined when the user cancels. */
export const photoPicker = {
  async takePhoto(): Promise<PickedPhoto | undefined> {
    const { granted } = await ImagePicker.requestCameraPermissionsAsync()
    if (!granted) throw new Error('Camera permission denied')
    return firstOf(await ImagePicker.launchCameraAsync())
  },
  async choosePhoto(): Promise<PickedPhoto | undefined> {
    return firstOf(await ImagePicker.launchImageLibraryAsync())
  },
}
