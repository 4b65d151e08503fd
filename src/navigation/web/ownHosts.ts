import { buildConfig } from '@/platform/buildConfig'

function hostOf(address: string): string {
  try {
    return new URL(address).host
  } catch {
    return ''
  }
}

/** The hosts whose pages get the user's token and signature; `source` is one that the app itself chose. */
export const ownHosts = (source = '') =>
  [source, buildConfig.DOMAIN, buildConfig.SINGLE_PAGE_DOMAIN].map(hostOf).filter(Boolean)

export const isOnHost = (address: string, hosts: string[]) => hosts.includes(hostOf(address))
