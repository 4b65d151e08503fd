/** The style of a box whose content stays inside it. A phone needn't be told. */
export const selfContained: object = {}
