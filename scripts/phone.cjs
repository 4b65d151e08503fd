// npm run android, npm run ios: the app on a phone. Unless DOMAIN names an exchange, the stand-in runs beside it and
// is open to this machine's network.
require('./install.cjs')
require('./env.cjs')
const { createSocket } = require('node:dgram')
const { networkInterfaces } = require('node:os')
const { findAndroidTools } = require('./androidTools.cjs')
const { exchange, runTogether, tool } = require('./tools.cjs')

const [platform, ...options] = process.argv.slice(2)
if (platform === 'android') findAndroidTools()
const app = tool('expo', `run:${platform}`, ...(options.length ? options : ['--device']))

const anyAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address

/** The address of this machine's default route; its other addresses belong to containers and the like. */
const ownAddress = () =>
  new Promise((resolve) => {
    const socket = createSocket('udp4')
    // This only chooses a route, to an address that is reserved for examples. Nothing is sent.
    socket.connect(9, '192.0.2.1', (error) => {
      resolve(error ? anyAddress() : socket.address().address)
      socket.close()
    })
  })

async function runWithStandIn() {
  const host = process.env.EXCHANGE_HOST || (await ownAddress())
  if (!host) {
    console.error('This machine is in no network. Join the Wi-Fi that the phone is in.')
    process.exit(1)
  }
  process.env.EXCHANGE_HOST = host
  process.env.EXPO_PUBLIC_DOMAIN = `http://${host}:${process.env.PORT || 8090}`
  runTogether(exchange(), app)
}

if (process.env.EXPO_PUBLIC_DOMAIN) runTogether(app)
else runWithStandIn()
