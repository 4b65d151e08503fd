import type { StackNavigatorProps } from '@react-navigation/stack'
import { navigator } from './navigator'

/**
 * `navigate` goes back to a screen that is in the stack, where the library would open a second one. Back leaves an open
 * drawer first, where the library would close the screen under it.
 */
export const stackRouter: StackNavigatorProps['UNSTABLE_router'] = (original) => ({
  getStateForAction(state, action, options) {
    if (action.type === 'GO_BACK' && navigator.isDrawerOpen()) return null
    const payload = action.type === 'NAVIGATE' ? { ...action.payload, pop: true } : action.payload
    return original.getStateForAction(state, { ...action, payload }, options)
  },
})
