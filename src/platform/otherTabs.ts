/** Only a browser opens the app more than once. */
export function followOtherTabs(_loginKey: string) {}

export const onOtherTabsWrite = (_key: string, _act: () => void) => () => {}
