/*
 * Turns the `ImgVerify` store into the values and handlers of its dialog.
 */
import { useEffect } from 'react'
import { useSending } from '@/components/useSending'
import { tellFailure } from '@/core/net/tellFailure'
import { buildConfig } from '@/platform/buildConfig'
import { ImgVerify } from './ImgVerify'

/**
 * `submit` has already reported a failure to the caller when it rejects; the user is told here.
 */
const send = () => ImgVerify.submit().catch(tellFailure)

export function useImageVerify() {
  const { visible, vHash, imageUrl, code1, code2, code3, code4 } = ImgVerify
  const { isSending, handlePress } = useSending(send)
  // `reset` is the effect's cleanup: unmounting drops a waiting request and reports 'quit' to its
  // caller.
  useEffect(() => ImgVerify.reset, [])

  // In the order of `digits`, as a box's place picks its setter.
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
