import { hostAddress } from './hostAddress'

it.each([
  ['http://192.168.1.20:8090', 'ws://192.168.1.20:8090/', 'ws://192.168.1.20:8090/'],
  ['http://192.168.1.20:8090', 'ws://192.168.1.20:9000', 'ws://192.168.1.20:9000/'],
  ['http://192.168.1.20:8090', 'ws://192.168.1.200:8090', 'wss://192.168.1.200:8090/'],
  ['http://192.168.1.20:8090', '192.168.1.20:8090', 'wss://192.168.1.20:8090/'],
  ['https://yavro.test', 'ws://yavro.test', 'wss://yavro.test/'],
  ['https://yavro.test', 'ws://localhost:8090', 'ws://localhost:8090/'],
])('in a build for %s reaches %s at %s', (domain, host, address) => {
  process.env.EXPO_PUBLIC_DOMAIN = domain
  expect(hostAddress(host, 'ws')).toBe(address)
})
