// A browser has no photo library. It saves a picture as it shares one: by download.
export { shareView as saveView } from './shareView'
