/*
 * Draws the drawer's title with an optional badge beside it and a close button at the far end. It
 * keeps no state: closing is left to `onClose`, and without that a press does nothing.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml, Text, TouchableOpacity } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'

const { colors, guide } = appTheme
/**
 * Widens the touch area without moving the layout: 14 + 20 makes it 34 larger than the icon in
 * each direction.
 */
const reach = { top: 20, bottom: 14, left: 14, right: 20 }

export function TradeDrawerHeader({ badge, onClose }: { badge?: ReactNode; onClose?: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={styles.line}>
      <View style={styles.heading}>
        <Text style={styles.title}>{t('tradeSheet.drawer.title')}</Text>
        {badge}
      </View>
      <TouchableOpacity accessibilityLabel={t('kit.close')} hitSlop={reach} onPress={onClose}>
        <SvgXml xml={Icons.close} width={Screen.w(18)} color={colors.grey5} />
      </TouchableOpacity>
    </View>
  )
}

/**
 * There is no padding below, as the search bar that follows in `DrawerLayout` brings 12 of its
 * own.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingTop: 16,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: guide.fontSize.XL, fontWeight: '500' },
})
