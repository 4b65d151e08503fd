/*
 * Gives the font's own address, since a browser page can load it.
 */
import { Asset } from 'expo-asset'
import type * as Phone from './pageFont'

export const pageFont: typeof Phone.pageFont = (font) => Asset.fromModule(font).uri
