import type { Wrapper } from './screenEdges'

// A browser keeps the page clear of its bars, and the field in use clear of the keyboard.
const PassThrough: Wrapper = ({ children }) => children

export const KeyboardWatch = PassThrough
export const AboveKeyboard = PassThrough
