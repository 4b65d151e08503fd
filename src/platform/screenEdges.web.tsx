import type { Room } from './screenEdges'

// A browser keeps the page clear of its bars, and the field in use clear of the keyboard.
const Whole: Room = ({ children }) => children

export const KeyboardWatch = Whole
export const AppRoom = Whole
export const WindowRoom = Whole
