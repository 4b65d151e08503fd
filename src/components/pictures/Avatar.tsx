import { observer } from 'mobx-react-lite'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Portrait } from './Portrait'

/** The signed-in user's picture, or the default one: an expired session leaves its user's record in place. */
export const Avatar = observer(({ size }: { size: number }) => (
  <Portrait uri={Store.login ? Core.Launcher.user.user?.avatarSorce : undefined} size={size} />
))
