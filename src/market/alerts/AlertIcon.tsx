import { commodity } from '@/assets/svgs/commodity'
import { Svg } from '@/components/pictures/Svg'

/** The drawings of coins whose code begins with a digit have "_" before it. */
export const AlertIcon = ({ coin = '' }: { coin?: string }) => (
  <Svg
    source={commodity[coin.toLowerCase().replace(/^\d/, '_$&')] ?? commodity.yavro}
    width={21}
    adaptive={false}
  />
)
