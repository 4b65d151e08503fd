/** Browsers choose the Chinese font and its weights by the page's language, and screen readers their voice. */
export const setPageLanguage = (code: string) => {
  document.documentElement.lang = code
}
