import { isWebAddress } from './isWebAddress'

/** Opens a web page in a new window. A browser blocks that when the tap is long past; the page then takes this window. */
export async function openBrowser(address: string) {
  if (!isWebAddress(address)) return
  // With "noopener" the browser would not tell whether it has blocked the window.
  const page = window.open(address, '_blank')
  if (page) page.opener = null
  else window.location.assign(address)
}
