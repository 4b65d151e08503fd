const english = { dayNamesShort: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] }
const chinese = { dayNamesShort: ['日', '一', '二', '三', '四', '五', '六'] }

/** The heads of the calendar's columns, from Sunday. Months are written as numbers. */
const calendarLocales: Record<string, typeof english> = {
  'en-US': english,
  'pt-BR': { dayNamesShort: ['Dom', 'Seg', 'Ter', 'Qua', 'Qui', 'Sex', 'Sáb'] },
  'zh-CN': chinese,
  'zh-TW': chinese,
}

export const calendarLocaleOf = (language: string) => calendarLocales[language] ?? english
