/*
 * A box with a text and a button that hands this text to `onCopy`; the copying itself is left to
 * the parent.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { EvenText } from '@/components/text/EvenText'
import { PressableOpacity, Svg, Svgs } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { reach, walletStyles } from '../walletStyles'

/** A text that is missing or empty isn't known yet. */
type Props = { label: string; text?: string; onCopy: (text: string) => void }

/**
 * An empty text is treated like a missing one, hence `||` and not `??`. The dashes are only drawn:
 * the button is disabled then, and `onPress` passes on `text` itself.
 */
export function CopyRow({ label, text, onCopy }: Props) {
  const { t } = useTranslation()
  return (
    <View role="group" aria-label={label} style={[walletStyles.box, styles.row]}>
      <View style={walletStyles.fill}>
        <EvenText style={styles.text} numberOfLines={3} selectable>
          {text || '--'}
        </EvenText>
      </View>
      <PressableOpacity
        accessibilityLabel={t('kit.copy')}
        hitSlop={reach}
        disabled={!text}
        onPress={() => text && onCopy(text)}
      >
        <Svg source={Svgs.address.copy} width={18} stroke={text ? colors.primary : colors.grey6} />
      </PressableOpacity>
    </View>
  )
}

const { colors } = appTheme
/**
 * The automatic height comes after `walletStyles.box` and wins over a height set there, so that
 * the row can grow to three lines.
 */
const styles = StyleSheet.create({
  row: { height: 'auto', minHeight: 60, gap: 16, paddingVertical: 10 },
  text: { lineHeight: 20 },
})
