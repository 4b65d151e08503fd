/** The style of a box whose content stays inside it. Only the browser needs it. */
export const selfContained: object = {}
