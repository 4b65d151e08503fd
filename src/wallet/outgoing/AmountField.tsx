/*
 * Adds a button for the maximum to a text field. Without onMax it stays visible but grey and
 * disabled, as when useOutgoingAmount lacks the balance or the limit. Keyboard and style follow
 * the spread, so callers can't override them.
 */
import { useTranslation } from 'react-i18next'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { TextField, type TextFieldProps } from '../form/TextField'
import { reach, walletStyles } from '../walletStyles'

const { colors } = appTheme

export function AmountField({ onMax, ...field }: TextFieldProps & { onMax?: () => void }) {
  const { t } = useTranslation()
  return (
    <TextField
      {...field}
      keyboardType="decimal-pad"
      style={walletStyles.figure}
      control={
        <PressableOpacity hitSlop={reach} disabled={!onMax} onPress={() => onMax?.()}>
          <Text style={{ color: onMax ? colors.primary : colors.grey7 }}>{t('assets.withdraw.max')}</Text>
        </PressableOpacity>
      }
    />
  )
}
