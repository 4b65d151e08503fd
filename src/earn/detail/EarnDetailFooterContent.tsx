/*
 * Draws the consent line and the subscribe button at the end of the form. It keeps no state: tick,
 * flags and handlers come from the form, and presses go back to it. Only the link to the agreement
 * acts by itself, through the navigator.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CheckBox, FlatButton, Pressable, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { FOOTER_CONTENT_HEIGHT } from '../earnConstants'

type Props = {
  checked: boolean
  toggleCheckbox: () => void
  /**
   * Passed on as it is; neither of the two flags below is added to it here.
   */
  buttonDisabled: boolean
  /**
   * An order is on its way. Like isRefreshing it makes the button show as loading, but it alone
   * also sets isAwaiting.
   */
  isSending: boolean
  /** The terms are being asked for again. */
  isRefreshing: boolean
  buttonClick: () => void
}

/** How far over and under the link a tap still opens it. */
const linkReach = 15

export function EarnDetailFooterContent(props: Props) {
  const { t } = useTranslation()
  return (
    <View style={styles.footer}>
      <View style={styles.consent}>
        <CheckBox checked={props.checked} title={t('earn.detail.agree')} onPress={props.toggleCheckbox} />
        <Pressable
          accessibilityRole="link"
          hitSlop={{ top: linkReach, bottom: linkReach }}
          onPress={() => navigator.navigate('earnAgreement')}
        >
          {({ pressed }) => (
            <Text style={[styles.link, pressed && styles.pressed]}>{t('earn.detail.agreement')}</Text>
          )}
        </Pressable>
      </View>
      <FlatButton
        rise
        disabled={props.buttonDisabled}
        loading={props.isSending || props.isRefreshing}
        isAwaiting={props.isSending}
        onPress={props.buttonClick}
      >
        {t('earn.detail.subscribe')}
      </FlatButton>
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * linkReach is both the link's hitSlop and the gap between wrapped rows, so a larger reach moves
 * the rows apart by the same amount.
 */
const styles = StyleSheet.create({
  footer: { justifyContent: 'center', gap: 18, height: FOOTER_CONTENT_HEIGHT },
  // On a narrow phone the link goes under the tick, and must not take its taps.
  consent: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: linkReach },
  link: { fontSize: guide.fontSize.S, color: colors.cyan, textDecorationLine: 'underline' },
  pressed: { color: 'rgba(0, 242, 237, 0.5)' },
})
