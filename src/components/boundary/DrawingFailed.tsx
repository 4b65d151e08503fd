/*
 * Shows a translated failure message with a retry button and, if the caller can leave, a back
 * button. It only reports presses; `Boundary` clears the failure, which renders the failed part
 * again.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { Text } from '../text/Text'

/**
 * Without `onLeave` the back button is absent and retry is the single choice.
 */
type Props = { isStrip?: boolean; onRetry: () => void; onLeave?: () => void }

/** Shown in place of a part of the app that failed to render. */
export function DrawingFailed({ isStrip, onRetry, onLeave }: Props) {
  const { t } = useTranslation()
  // The alert role lets screen readers treat the message as urgent. Page and strip share one
  // layout and differ in background and in `flex`.
  return (
    <View style={[styles.box, isStrip ? styles.strip : styles.page]}>
      <Text style={styles.line} accessibilityRole="alert">
        {t('app.drawingFailed')}
      </Text>
      <View style={styles.buttons}>
        {onLeave && (
          <TouchableOpacity style={styles.button} onPress={onLeave}>
            <Text>{t('kit.back')}</Text>
          </TouchableOpacity>
        )}
        <TouchableOpacity style={styles.button} onPress={onRetry}>
          <Text style={styles.retry}>{t('app.tryAgain')}</Text>
        </TouchableOpacity>
      </View>
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * `page` fills the space it is given, while `strip` has no `flex` and is as high as its content.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  page: { flex: 1, backgroundColor: colors.background },
  strip: { backgroundColor: colors.drawerModalBg },
  line: { textAlign: 'center', fontSize: guide.fontSize.M, color: colors.grey5 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: {
    minWidth: 110,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.greyOutline,
    borderRadius: 8,
  },
  retry: { color: colors.yellow },
})
