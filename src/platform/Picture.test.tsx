/*
 * Renders a picture with an http address under two build domains: the https build asks for it over
 * https, the http build leaves it unchanged.
 */
import { render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { buildConfig } from './buildConfig'
import { Picture } from './Picture'

it.each([
  ['https://yavro.test', 'https://news.test/a.png'],
  ['http://192.168.1.20:8090', 'http://news.test/a.png'],
])('takes an insecure picture from where a build for %s gets one', (domain, address) => {
  jest.spyOn(buildConfig, 'DOMAIN', 'get').mockReturnValue(domain)
  render(<Picture source={{ uri: 'http://news.test/a.png' }} />)
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri: address })
})
