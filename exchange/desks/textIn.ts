/** Texts in the three languages of the app, in the order of its ";"-joined texts. */
export type Text = [english: string, chinese: string, portuguese: string]

export const textIn = (language: string, texts: Text) =>
  texts[language.startsWith('zh') ? 1 : language.startsWith('pt') ? 2 : 0]
