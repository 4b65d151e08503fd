/*
 * Draws a page with a title bar and, in its middle, either a spinner or a translated text.
 * `isLoading` decides between the two, and the title and the back action go on to the title bar as
 * they are.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { isLoading?: boolean; title?: ReactNode; back?: () => void }

/** Stands where a screen is still to come, or where its code is on the way. */
export function NotYet({ isLoading = false, title, back }: Props) {
  const { t } = useTranslation()
  return (
    <View style={styles.page}>
      <MyTitleBar titleComponent={title} back={back} />
      <View style={styles.middle}>
        {isLoading ? (
          <ActivityIndicator color={colors.grey5} />
        ) : (
          <Text style={styles.text}>{t('app.notYet')}</Text>
        )}
      </View>
    </View>
  )
}

/**
 * Set when the module loads, before the first render, so the component above can read them.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { fontSize: guide.fontSize.L, color: colors.grey8 },
})
