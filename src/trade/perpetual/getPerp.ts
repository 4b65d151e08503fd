/*
 * Looks up the launcher's perpetual model anew at each call.
 */
import { Core } from '@/core/Core'

export const getPerp = () => Core.Launcher.perpetual
