import { type ReactNode, useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { useCloseOnBack } from '@/components/useCloseOnBack'
import { appTheme } from '@/core/theme/appTheme'
import { takeFocus } from '@/platform/focus'
import { IconButton } from '../IconButton'
import { popupWindow } from '../popupWindow'

const { colors } = appTheme

type Props = {
  title?: string
  /** Follows the title in grey. Include the separator, as in "| Margin Position". */
  subTitle?: string
  /** Shown after the title: tags, or a control that replaces it. */
  children?: ReactNode
  /** Icon buttons before the close button. */
  actions?: ReactNode
  onClose: () => void
}

/** The header of a trade sheet, or of one of its pages: Android's Back and the Escape key do what its cross does. */
export function SheetHeader({ title, subTitle, children, actions, onClose }: Props) {
  const { t } = useTranslation()
  // A browser can't tell Back from a swipe, which leaves the page with its sheet.
  useCloseOnBack(true, onClose, true)
  // The button that led here is covered or gone.
  const row = useRef<View>(null)
  useEffect(() => takeFocus(row.current!), [])
  return (
    <View ref={row} style={styles.row}>
      <View style={styles.start}>
        {title !== undefined && (
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
            {!!subTitle && <Text style={styles.subTitle}>{` ${subTitle.trim().replace(/ +/g, ' ')}`}</Text>}
          </Text>
        )}
        {children}
      </View>
      {actions}
      <IconButton label={t('kit.close')} icon="fa-regular fa-xmark" onPress={onClose} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: popupWindow.titleHeight,
    paddingLeft: popupWindow.gutter,
    paddingRight: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey4,
  },
  start: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, fontSize: 16, fontWeight: '600' },
  subTitle: { fontSize: 13, color: colors.grey8 },
})
