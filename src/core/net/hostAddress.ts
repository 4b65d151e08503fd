const ownMachine = /^(localhost|127(\.\d+){3}|\[::1\]|10\.0\.2\.2)(:\d+)?(\/|$)/ // The last is an emulator's host.

/**
 * The address of a host from the configuration, ending in one "/". Hosts come with or without a scheme and a "/".
 * A plain scheme counts only on one's own machine, which has no certificate; everything else is secure.
 */
export function hostAddress(host: string, protocol: 'ws' | 'http'): string {
  const [, scheme = '', name = ''] = /^(?:(\w+):\/\/)?(.*?)\/*$/.exec(host.trim()) ?? []
  const isPlain = /^(ws|http)$/.test(scheme) && ownMachine.test(name)
  return `${protocol}${isPlain ? '' : 's'}://${name}/`
}
