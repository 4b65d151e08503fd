const byte = (value: number) => Math.floor(value).toString(16).padStart(2, '0')

/** A colour such as #abc or #aabbcc with an opacity between 0 and 1. */
export function hexa(color: string, opacity: number): string {
  const full = color.length === 4 ? color.replace(/[^#]/g, '$&$&') : color
  return `${full}${byte(255 * opacity)}`.toUpperCase()
}

/** The channels of a colour of six digits, and its text with an opacity. */
export function hexToRgb(hex = '#191919', alpha = 0.5) {
  const channel = (at: number) => Number.parseInt(hex.slice(at, at + 2), 16)
  const [red, green, blue] = [channel(1), channel(3), channel(5)]
  return { red, green, blue, rgba: `rgba(${[red, green, blue, alpha].join(',')})` }
}
