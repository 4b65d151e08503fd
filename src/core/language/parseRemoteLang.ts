/** The languages of a server's text that carries several, in their order. */
export const langMapping = ['en-US', 'zh-CN', 'pt-BR']

/** A language's part of a text such as "Bitcoin;比特币;Bitcoin"; a text of fewer parts is for everybody. */
export function parseRemoteLang(text = '', language = 'en-US'): string | undefined {
  const parts = text.split(';')
  return parts.length < langMapping.length ? text : parts[langMapping.indexOf(language)]
}
