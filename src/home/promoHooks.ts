export { useBanner } from './banners/useBanner'
export { useReward } from './rewards/useReward'
export { useOpenLink } from './useOpenLink'
