import { loadAsync } from 'expo-font'

/** Fonts that load before the first screen, so that no text appears in a fallback font. */
const startFonts = () => ({
  'IBMPlexSans-Regular': require('@expo-google-fonts/ibm-plex-sans/400Regular/IBMPlexSans_400Regular.ttf'),
  'IBMPlexSans-Medium': require('@expo-google-fonts/ibm-plex-sans/500Medium/IBMPlexSans_500Medium.ttf'),
  'IBMPlexSans-SemiBold': require('@expo-google-fonts/ibm-plex-sans/600SemiBold/IBMPlexSans_600SemiBold.ttf'),
  'IBMPlexSans-Bold': require('@expo-google-fonts/ibm-plex-sans/700Bold/IBMPlexSans_700Bold.ttf'),
})

/** No first screen uses these, so the start doesn't wait for them. */
const laterFonts = () => ({
  'IBMPlexSans-Light': require('@expo-google-fonts/ibm-plex-sans/300Light/IBMPlexSans_300Light.ttf'),
  'IBMPlexSans-Italic': require('@expo-google-fonts/ibm-plex-sans/400Regular_Italic/IBMPlexSans_400Regular_Italic.ttf'),
})

/** Without the typeface the app still works. */
export async function loadFonts() {
  await loadAsync(startFonts()).catch(() => {})
  loadAsync(laterFonts()).catch(() => {})
}
