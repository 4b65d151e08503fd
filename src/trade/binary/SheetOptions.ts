// NotYet
export const SheetOptions = { setBtnIndex(_index: number) {} }
