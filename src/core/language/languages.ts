/** The app's languages, in the order in which the server joins a text of several languages. */
export const languages = { enUS: 'en-US', zhCN: 'zh-CN', ptBR: 'pt-BR' } as const
