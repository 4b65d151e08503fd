/**
 * About how wide a line is in the app's typeface. All its digits have one width, so a figure's width is exact; a long
 * code's letters even out.
 */
export function textWidth(text: string, fontSize: number) {
  const ems = [...text].map((sign) => (/[.,\s]/.test(sign) ? 0.31 : /[%MW]/.test(sign) ? 0.98 : 0.61))
  return fontSize * ems.reduce((sum, width) => sum + width, 0)
}

/** The font size, up to the usual one, at which a line fits its column. */
export const fittingSize = (text: string, fontSize: number, column: number) =>
  fontSize * Math.min(1, column / textWidth(text, fontSize))
