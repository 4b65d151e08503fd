import { ColorTheme } from './ColorTheme'

/** The scheme's colours for an observer view. */
export const useColorTheme = () => ({ riseFallTheme: ColorTheme.riseFallTheme })
