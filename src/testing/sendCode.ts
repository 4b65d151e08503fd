import type { Exchange } from '@exchange/Exchange'
import { ImgVerify } from '@/auth/captcha/ImgVerify'

/** Reads the open picture captcha the way a person would, and sends the code that waits for it. */
export async function sendCode({ users }: Exchange) {
  const [first = '', second = '', third = '', fourth = ''] = users.codes.picture(ImgVerify.vHash)
  ImgVerify.setCode1(first)
  ImgVerify.setCode2(second)
  ImgVerify.setCode3(third)
  ImgVerify.setCode4(fourth)
  await ImgVerify.submit()
}
