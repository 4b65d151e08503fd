import { assets } from './svgs/assets'
import { commodity } from './svgs/commodity'
import { address, drawer, earn, home, other, product, security, sheet, tabbar } from './svgs/groups'
import { rewards } from './svgs/rewards'

/** The prebuilt drawings by group. */
export const Svgs = {
  address,
  assets,
  commodity,
  drawer,
  earn,
  home,
  other,
  product,
  rewards,
  security,
  setting: {},
  sheet,
  tabbar,
}
