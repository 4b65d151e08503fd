/*
 * Shows the side of a bet as an arrow drawn by the colour theme, with a translated label that
 * tells screen readers the direction.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ColorTheme } from '@/components/ColorTheme'
import { SvgXml } from '@/components/pictures/SvgXml'

export const SideArrow = observer(({ isUp }: { isUp: boolean }) => {
  const { t } = useTranslation()
  return (
    <View accessible role="img" aria-label={t(isUp ? 'tradeSheet.btn.up' : 'tradeSheet.btn.down')}>
      <SvgXml xml={isUp ? ColorTheme.getUpArrowSvg() : ColorTheme.getDownArrowSvg()} width={12} />
    </View>
  )
})
