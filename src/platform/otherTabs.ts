/** Only a browser opens the app more than once. */
export function followOtherTabs(_loginKey: string, _endLogin: () => void) {}

export const onOtherTabsWrite = (_key: string, _act: () => void) => () => {}
