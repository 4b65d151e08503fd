import type * as Phone from './stillness'

/** A browser doesn't tell whether somebody listens to a screen reader. */
export const watchStillness: typeof Phone.watchStillness = (tell) => {
  const wish = window.matchMedia('(prefers-reduced-motion: reduce)')
  const handleChange = () => tell(wish.matches)
  handleChange()
  wish.addEventListener('change', handleChange)
  return () => wish.removeEventListener('change', handleChange)
}
