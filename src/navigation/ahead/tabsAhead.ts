/** The screens that render out of sight while the user is at home, so that their tabs open at once. */
export const tabsAhead = ['marketTab', 'assetsTab'] as const

const names = new Set<string>(tabsAhead)
export const isAhead = (name: string) => names.has(name)
