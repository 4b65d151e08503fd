import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { memo, useEffect, useMemo, useState } from 'react'
import { View } from 'react-native'
import { LOGO_TYPES } from '@/account/content/LOGO_TYPES'
import { commodity } from '@/assets/svgs/commodity'
import { Core } from '@/core/Core'
import { Screen } from '@/core/theme/Screen'
import { useLatest } from '../useLatest'
import { useScreenFocus } from '../useScreenFocus'
import { logoState, type Measured } from './logoState'
import { Svg } from './Svg'
import { type BitmapOffsets, SvgWeb } from './SvgWeb'

type Props = { code?: string; size: number; adaptive?: boolean }

const offsets: Record<string, BitmapOffsets> = {
  KONO: { imgOffsetCover: 0 },
  CCAR: { imageSizeOffset: -2, imgOffset: 1 },
  YOOSHI: { imageSizeOffset: -2, imgOffset: 1 },
}
const unmeasured: Measured = { SVGCSS: 0, SVG: 0 }

/** A logo that the content store has fetched. */
const FetchedLogo = observer(({ code, size, adaptive }: Props & { code: string }) => {
  const [measured, setMeasured] = useState(unmeasured)
  // Computed, so that other coins' logos in the same record cause no re-render.
  const logo = useMemo(() => computed(() => Core.Launcher.app.currency.logo[code]), [code]).get()
  const state = logoState(logo, measured)
  const latest = useLatest({ state, measured })

  // On unmount, remember the renderer that worked, so that the next screen can skip measuring.
  useEffect(
    () => () => {
      const last = latest.current
      if ((last.state === 'SVGCSS' || last.state === 'SVG') && last.measured[last.state] > 0) {
        Core.Launcher.app.updateLogoType(code, last.state)
      }
    },
    [code, latest],
  )

  if (!logo || (state !== LOGO_TYPES.SVGCSS && state !== LOGO_TYPES.SVG)) {
    return <Svg source={commodity.yavro!} width={size} adaptive={adaptive} />
  }
  return (
    <SvgWeb
      key={state}
      {...offsets[code]}
      type={logo.type}
      size={size}
      isCSS={state === LOGO_TYPES.SVGCSS}
      logo={logo}
      updateSize={(height) => setMeasured((before) => ({ ...before, [state]: height }))}
      adaptive={adaptive}
    />
  )
})

/** A coin's logo: our own drawing, else the one that the exchange keeps, else the brand's. */
export const CoinLogo = memo(({ code, size, adaptive = false }: Props) => {
  const isFocused = useScreenFocus()
  if (!code) return null
  // Keeps its space, so that the row doesn't jump.
  const side = adaptive ? Screen.w(size) : size
  if (!isFocused) return <View style={{ width: side, height: side }} />
  const drawing = commodity[code.toLowerCase()]
  if (drawing) return <Svg source={drawing} width={size} adaptive={adaptive} />
  return <FetchedLogo code={code.toUpperCase()} size={size} adaptive={adaptive} />
})
