/*
 * Draws one labelled value of a detail page, optionally coloured by its sign and followed by a
 * copy button. The caller prepares the text and states the sign, since neither is worked out here.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Icon } from '@/assets/Icon'
import { ColorTheme } from '@/components/ColorTheme'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { appTheme } from '@/core/theme/appTheme'
import { copyText } from '@/core/toasts/copyText'
import { DetailRow } from '../../shared/DetailRow'

const iconSize = 14

export type Line = {
  label: string
  /** Shown without formatting. */
  text?: string | number
  /** True draws the value in the fall colour, false in the rise colour. */
  isNegative?: boolean
  /**
   * Adds a button that copies exactly the text shown: the number 700001 is copied as "700001".
   */
  isCopy?: boolean
}

/**
 * Undefined has to be told from false. Without the first check, a value with no sign, such as an
 * order id, would take the rise colour.
 */
function colorOf(isNegative?: boolean) {
  if (isNegative === undefined) return undefined
  return isNegative ? ColorTheme.getTradeSheetDownColor() : ColorTheme.getTradeSheetUpColor()
}

export const DetailLine = observer(({ label, text = '', isNegative, isCopy }: Line) => {
  const { t } = useTranslation()
  return (
    <DetailRow label={label} value={String(text)} color={colorOf(isNegative)}>
      {isCopy && (
        <TouchableOpacity
          accessibilityLabel={t('kit.copy')}
          hitSlop={touchTarget(iconSize, iconSize)}
          onPress={() => copyText(String(text), t)}
        >
          <Icon name="fa-light fa-copy" size={iconSize} color={appTheme.colors.grey8} />
        </TouchableOpacity>
      )}
    </DetailRow>
  )
})
