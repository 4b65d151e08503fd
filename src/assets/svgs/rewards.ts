/*
 * Wraps imported pictures with `drawing` and groups them under one object.
 */
import { drawing } from '../drawn/Drawing'
import { bonusGift, checkIn, rewardBanner } from '../pictures/rewards'

export const rewards = {
  banner: drawing(rewardBanner),
  checkIn: drawing(checkIn),
  getBonus: drawing(bonusGift),
}
