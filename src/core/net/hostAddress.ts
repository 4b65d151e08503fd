import { buildConfig } from '@/platform/buildConfig'

const ownMachine = /^(localhost|127(\.\d+){3}|\[::1\]|10\.0\.2\.2)(:\d+)?(\/|$)/ // The last is an emulator's host.

const machineOf = (name: string) => name.replace(/(:\d+)?(\/.*)?$/, '').toLowerCase()

/** A build whose own `DOMAIN` is plain talks to a development server, as a phone on the same Wi-Fi does. */
function isPlainDomain(name: string) {
  const [, domain] = /^http:\/\/(.+)/.exec(buildConfig.DOMAIN) ?? []
  return !!domain && machineOf(domain) === machineOf(name)
}

/**
 * The address of a host from the configuration, ending in one "/". Hosts come with or without a scheme and a "/".
 * A plain scheme counts only on one's own machine and on that of a plain `DOMAIN`; everything else is secure.
 */
export function hostAddress(host: string, protocol: 'ws' | 'http'): string {
  const [, scheme = '', name = ''] = /^(?:(\w+):\/\/)?(.*?)\/*$/.exec(host.trim()) ?? []
  const isPlain = /^(ws|http)$/.test(scheme) && (ownMachine.test(name) || isPlainDomain(name))
  return `${protocol}${isPlain ? '' : 's'}://${name}/`
}
