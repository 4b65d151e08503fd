import { buildConfig } from '@/platform/buildConfig'

const ownMachine = /^(localhost|127(\.\d+){3}|\[::1\]|10\.0\.2\.2)(:\d+)?(\/|$)/ // The last is an emulator's host.

const machineOf = (name: string) => name.replace(/(:\d+)?(\/.*)?$/, '').toLowerCase()

/** A build whose `DOMAIN` is plain HTTP talks to a development server, for example over the same Wi-Fi. */
function isPlainDomain(name: string) {
  const [, domain] = /^http:\/\/(.+)/.exec(buildConfig.DOMAIN) ?? []
  return !!domain && machineOf(domain) === machineOf(name)
}

/**
 * The URL of a configured host, ending in one "/". Hosts come with or without a scheme and a "/". An insecure
 * scheme is allowed only for localhost and for the host of a plain HTTP `DOMAIN`.
 */
export function hostAddress(host: string, protocol: 'ws' | 'http'): string {
  const [, scheme = '', name = ''] = /^(?:(\w+):\/\/)?(.*?)\/*$/.exec(host.trim()) ?? []
  const isPlain = /^(ws|http)$/.test(scheme) && (ownMachine.test(name) || isPlainDomain(name))
  return `${protocol}${isPlain ? '' : 's'}://${name}/`
}
