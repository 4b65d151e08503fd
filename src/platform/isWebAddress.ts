/** Whether an address from outside may be opened as a page: a "javascript:" or "file:" one may not. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address)
