import { observer } from 'mobx-react-lite'
import { Core } from '@/core/Core'
import { Portrait } from './Portrait'

/** The user's picture, or the default one. */
export const Avatar = observer(({ size }: { size: number }) => (
  <Portrait uri={Core.Launcher.user.user?.avatarSorce} size={size} />
))
