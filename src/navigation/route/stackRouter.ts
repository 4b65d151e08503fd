import type { StackNavigatorProps } from '@react-navigation/stack'
import { navigator } from './navigator'

/** A screen reads its parameters when it first renders. */
const hasParams = (params?: object) => Object.keys(params ?? {}).some((name) => name !== 'replace')

/**
 * `navigate` goes back to a screen that is in the stack, where the library would open a second one. Back leaves an open
 * drawer first, where the library would close the screen under it.
 */
export const stackRouter: StackNavigatorProps['UNSTABLE_router'] = (original) => ({
  getStateForAction(state, action, options) {
    if (action.type === 'GO_BACK' && navigator.isDrawerOpen()) return null
    const { name, params } = (action.payload ?? {}) as { name?: string; params?: object }
    const isAhead = state.preloadedRoutes.some((route) => route.name === name)
    // The library would render everything again for it.
    if (action.type === 'PRELOAD' && isAhead) return state
    if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options)
    const pop = state.routes.some((route) => route.name === name)
    // A screen that was rendered ahead had no parameters.
    const preloadedRoutes = state.preloadedRoutes.filter((route) => route.name !== name || !hasParams(params))
    const payload = { ...action.payload, pop }
    return original.getStateForAction({ ...state, preloadedRoutes }, { ...action, payload }, options)
  },
})
