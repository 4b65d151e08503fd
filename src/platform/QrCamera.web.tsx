import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill'
import { Asset } from 'expo-asset'
import { useEffect, useEffectEvent, useRef } from 'react'
import decoder from 'zxing-wasm/reader/zxing_reader.wasm'
import type { QrCameraProps } from './QrCamera'

const framePeriod = 500

// By default the library fetches its decoder from a public host. Code that reads wallet addresses must be our
// own file.
prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(decoder).uri } })

/**
 * Shows the camera in the video and reports the first code of each frame. Returns a function that stops it.
 */
function watch(video: HTMLVideoElement, report: (text: string) => void) {
  const detector = new BarcodeDetector({ formats: ['qr_code'] })
  let isOver = false
  let timer: ReturnType<typeof setTimeout>

  const scanFrame = async () => {
    const [first] = await detector.detect(video).catch(() => [])
    if (isOver) return
    timer = setTimeout(scanFrame, framePeriod)
    if (first) report(first.rawValue)
  }
  const camera = navigator.mediaDevices
    .getUserMedia({ video: { facingMode: 'environment' } })
    .catch(() => undefined)
  camera.then((stream) => {
    if (isOver || !stream) return
    video.srcObject = stream
    scanFrame()
  })

  return () => {
    isOver = true
    clearTimeout(timer)
    camera.then((stream) => {
      for (const track of stream?.getTracks() ?? []) track.stop()
    })
  }
}

/** The picture of the back camera, or of the only one, searched for dark and for light QR codes. */
export function QrCamera({ onCode }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  const report = useEffectEvent(onCode)
  useEffect(() => (video.current ? watch(video.current, report) : undefined), [])
  return <video ref={video} data-testid="camera" autoPlay muted playsInline style={filling} />
}

const filling = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const
