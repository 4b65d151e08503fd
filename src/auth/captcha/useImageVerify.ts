import { useEffect } from 'react'
import { useSending } from '@/components/useSending'
import { failureMessage } from '@/core/net/failureMessage'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { buildConfig } from '@/platform/buildConfig'
import { ImgVerify } from './ImgVerify'

const send = () => ImgVerify.submit().catch((failure) => toastMsgShow(failureMessage(failure)))

export function useImageVerify() {
  const { visible, vHash, imageUrl, code1, code2, code3, code4 } = ImgVerify
  const { isSending, handlePress } = useSending(send)
  useEffect(() => ImgVerify.reset, [])

  const setters = [ImgVerify.setCode1, ImgVerify.setCode2, ImgVerify.setCode3, ImgVerify.setCode4]
  return {
    isVisible: visible,
    picture: vHash && buildConfig.DOMAIN + imageUrl,
    digits: [code1, code2, code3, code4],
    isSending,
    handleDigit: (place: number, digit: string) => setters[place]?.(digit),
    handleReload: ImgVerify.refreshHash,
    handleSend: handlePress,
    handleClose: ImgVerify.close,
  }
}
