/** Phones choose fonts by their own language. */
export function setPageLanguage(_code: string) {}
