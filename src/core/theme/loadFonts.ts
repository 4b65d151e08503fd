import { loadAsync } from 'expo-font'

/** The faces that texts use, so that none is drawn in another typeface first. */
const faces = () => ({
  'IBMPlexSans-Regular': require('@expo-google-fonts/ibm-plex-sans/400Regular/IBMPlexSans_400Regular.ttf'),
  'IBMPlexSans-Medium': require('@expo-google-fonts/ibm-plex-sans/500Medium/IBMPlexSans_500Medium.ttf'),
  'IBMPlexSans-SemiBold': require('@expo-google-fonts/ibm-plex-sans/600SemiBold/IBMPlexSans_600SemiBold.ttf'),
  'IBMPlexSans-Bold': require('@expo-google-fonts/ibm-plex-sans/700Bold/IBMPlexSans_700Bold.ttf'),
})

/** Without the typeface the app still works. */
export const loadFonts = () => loadAsync(faces()).catch(() => {})
