import type { PushLayer } from './push'

/** A browser page has no push token that our servers could use, so it doesn't ask for the permission either. */
export const push: PushLayer = {
  isAvailable: () => false,
  askPermission: async () => false,
  token: async () => '',
  onMessage: () => () => {},
  show: async () => {},
}
