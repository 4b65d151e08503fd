/*
 * Draws a black apple on a white disc, scaled from a 30 by 30 box.
 */
import Svg, { Circle, Path } from 'react-native-svg'

const fruit =
  'M15 10.9c1.2 0 1.9-.8 3.3-.8 1.1 0 2.4.5 3.2 1.7-1.1.7-1.8 1.7-1.8 3 0 1.5.9 2.7 2.2 3.3-.7 2-2.2 4.5-3.8 4.5-1.1 0-1.6-.7-3-.7s-2 .7-3.1.7C10.2 22.6 8 18.9 8 15.5c0-3.4 2.1-5.4 4.2-5.4 1.2 0 2 .8 2.8.8z'
/**
 * Starts with its own absolute move, so it can be appended to the fruit as one path.
 */
const leaf = 'M18.3 6c.1 1.9-1.5 3.9-3.4 3.8-.2-1.8 1.5-3.7 3.4-3.8z'

export const AppleLogo = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 30 30">
    <Circle cx={15} cy={15} r={15} fill="#FFFFFF" />
    <Path d={fruit + leaf} fill="#000000" />
  </Svg>
)
