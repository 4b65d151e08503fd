import type { CameraAccess } from './cameraAccess'

/** A browser asks its user only when a camera is really opened. Pages without HTTPS get no camera. */
export async function cameraAccess(): Promise<CameraAccess> {
  if (!navigator.mediaDevices) return 'unavailable'
  const known = await navigator.permissions?.query({ name: 'camera' }).catch(() => undefined)
  if (known?.state === 'granted') return 'granted'
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    for (const track of stream.getTracks()) track.stop()
    return 'granted'
  } catch (error) {
    return error instanceof Error && error.name === 'NotAllowedError' ? 'refused' : 'unavailable'
  }
}
