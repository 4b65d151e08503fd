import type { StackNavigatorProps } from '@react-navigation/stack'
import { dropPreloaded, navigator } from './navigator'

/**
 * `navigate` goes back to a screen that is in the stack, where the library would open a second one. Back leaves an open
 * drawer first, where the library would close the screen under it. Preloaded screens can be dropped again.
 */
export const stackRouter: StackNavigatorProps['UNSTABLE_router'] = (original) => ({
  getStateForAction(state, action, options) {
    const isDropping = (action as { type: string }).type === dropPreloaded.type
    if (isDropping) return state.preloadedRoutes.length ? { ...state, preloadedRoutes: [] } : state
    if (action.type === 'GO_BACK' && navigator.isDrawerOpen()) return null
    if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options)
    // With `pop`, the library would look for a preloaded screen in the stack and then open nothing.
    const payload = action.payload as { name: string }
    const pop = state.routes.some(({ name }) => name === payload.name)
    return original.getStateForAction(state, { ...action, payload: { ...payload, pop } }, options)
  },
})
