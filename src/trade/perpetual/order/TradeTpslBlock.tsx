/*
 * Draws a checkbox row and, below it, one sub-form for each leg while the box is checked. The hook
 * holds the logic: a press calls its toggle, which flips a flag in SheetPerpetual, and the
 * observer then renders again with the new icon and forms. The forms carry their own values and
 * handlers, so what is typed goes straight to the attached legs and not through this component.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icon } from '@/assets/Icon'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { TpslLeg } from '../../sheet/edit/TpslLeg'
import type { AttachedLegs } from './AttachedLegs'
import { useTpslSheet } from './useTradeTpslBlock'

const { colors } = appTheme

/** The take-profit and stop-loss that are sent with the new order. */
export const TradeTpslBlock = observer(({ attached }: { attached: AttachedLegs }) => {
  const { t } = useTranslation()
  // The array is empty while the block is closed, so the map below needs no check of isOpen, and
  // closing unmounts the fields.
  const { isOpen, forms, handleVisibleToggle } = useTpslSheet(attached)
  const title = t('tradeSheet.perpetual.tradeTpsl.title')
  return (
    <>
      <PressableOpacity
        accessibilityRole="checkbox"
        accessibilityLabel={title}
        aria-checked={isOpen}
        hitSlop={{ top: 6, bottom: 10, left: 16, right: 24 }}
        style={styles.title}
        onPress={handleVisibleToggle}
      >
        <Icon
          name={isOpen ? 'fa-solid fa-square-check' : 'fa-light fa-square'}
          size={16}
          color={isOpen ? colors.black : colors.grey8}
        />
        <Text style={styles.text}>{title}</Text>
      </PressableOpacity>
      {forms.map((form) => (
        <TpslLeg key={form.leg} form={form} priceTypeVisible />
      ))}
    </>
  )
})

const styles = StyleSheet.create({
  title: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 6, height: 20 },
  text: { fontSize: 13, fontWeight: '500' },
})
