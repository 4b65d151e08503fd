/*
 * Wraps the shared `SearchBar` with the market's translated placeholder and a font size of 13
 * unless the caller gives another. It keeps no text itself: the caller holds `value` and updates
 * it in `onChangeText`.
 */
import { useTranslation } from 'react-i18next'
import type { StyleProp, ViewStyle } from 'react-native'
import { SearchBar } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  value: string
  onChangeText: (text: string) => void
  onBlur?: () => void
  containerStyle?: StyleProp<ViewStyle>
  fontSize?: number
}

/** The field in which products are searched for. */
export function MarketSearchBar({ fontSize = 13, ...rest }: Props) {
  const { t } = useTranslation()
  return (
    <SearchBar
      placeholder={t('market.search.title')}
      placeholderTextColor={appTheme.colors.grey5}
      returnKeyType="done"
      inputStyle={{ fontSize }}
      {...rest}
    />
  )
}
