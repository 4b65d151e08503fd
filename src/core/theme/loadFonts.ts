import { loadAsync } from 'expo-font'

/** The faces that texts use, so that none is drawn in another typeface first. */
const faces = () => ({
  'IBMPlexSans-Regular': require('@expo-google-fonts/ibm-plex-sans/400Regular/IBMPlexSans_400Regular.ttf'),
  'IBMPlexSans-Medium': require('@expo-google-fonts/ibm-plex-sans/500Medium/IBMPlexSans_500Medium.ttf'),
  'IBMPlexSans-SemiBold': require('@expo-google-fonts/ibm-plex-sans/600SemiBold/IBMPlexSans_600SemiBold.ttf'),
  'IBMPlexSans-Bold': require('@expo-google-fonts/ibm-plex-sans/700Bold/IBMPlexSans_700Bold.ttf'),
})

/** No first screen uses these, so the start doesn't wait for them. */
const laterFaces = () => ({
  'IBMPlexSans-Light': require('@expo-google-fonts/ibm-plex-sans/300Light/IBMPlexSans_300Light.ttf'),
  'IBMPlexSans-Italic': require('@expo-google-fonts/ibm-plex-sans/400Regular_Italic/IBMPlexSans_400Regular_Italic.ttf'),
})

/** Without the typeface the app still works. */
export async function loadFonts() {
  await loadAsync(faces()).catch(() => {})
  loadAsync(laterFaces()).catch(() => {})
}
