import './numbers/builtinExtensions'
import type { Launcher } from '@/core/app/Launcher'
import { Language } from './language/Language'
import { Req } from './net/Req'

/**
 * The global entry point to the app's engines, stores, language and REST client. The launcher belongs to a
 * higher layer and registers itself when it is created, so read it inside functions, never while a module
 * loads.
 */
class CoreObject {
  readonly Lang = new Language()
  readonly Req = new Req(this.Lang)
  private launcher?: Launcher

  get Launcher(): Launcher {
    if (!this.launcher) throw new Error('The launcher is not made yet')
    return this.launcher
  }

  install(launcher: Launcher) {
    this.launcher = launcher
  }
}

export const Core = new CoreObject()
