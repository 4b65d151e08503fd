/*
 * Checks how `removeCookie` falls back when the native module rejects.
 */
import CookieManager from '@preeternal/react-native-cookie-manager'
import { removeCookie } from './cookies'

it('lets a cookie expire that an old web view can not look up', async () => {
  // Each of the two stores rejects, so the expired cookie is set twice.
  jest.mocked(CookieManager.clearByName).mockRejectedValue(new Error('not_supported'))
  await removeCookie('https://yavro.test', 'TOKEN')
  const expired = expect.objectContaining({ name: 'TOKEN', maxAge: 0 })
  expect(CookieManager.set).toHaveBeenCalledWith('https://yavro.test', expired)
})
