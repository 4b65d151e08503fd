import { observer } from 'mobx-react-lite'
import { HomeImages } from '@/assets/img/HomeImages'
import { Core } from '@/core/Core'
import { Image } from './Image'

/** The user's picture, or the default one. */
export const Avatar = observer(({ size }: { size: number }) => {
  const uri = Core.Launcher.user.user?.avatarSorce
  return <Image source={uri ? { uri } : HomeImages.profile} size={size} style={{ borderRadius: size / 2 }} />
})
