/**
 * Language names, each written in its own language; pt and pt-BR share one name.
 */
export const language = {
  'zh-CN': '简体中文',
  'en-US': 'English',
  'zh-TW': '繁體中文',
  pt: 'Português',
  'pt-BR': 'Português',
}
