import { SvgCss } from 'react-native-svg/css'
import { type FrameProps, LogoFrame } from './LogoFrame'

/** A logo that needs style sheets. It brings a CSS parser that only a few logos need. */
export const CssLogo = (props: FrameProps) => <LogoFrame {...props} Drawn={SvgCss} />
