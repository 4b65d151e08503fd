import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CheckBox, FlatButton, Pressable, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { FOOTER_CONTENT_HEIGHT } from '../earnConstants'

type Props = {
  checked: boolean
  toggleCheckbox: () => void
  buttonDisabled: boolean
  isSending: boolean
  terms: string
  buttonClick: () => void
}

export function EarnDetailFooterContent(props: Props) {
  const { t } = useTranslation()
  return (
    <View style={styles.footer}>
      <View style={styles.consent}>
        <CheckBox checked={props.checked} title={t('earn.detail.agree')} onPress={props.toggleCheckbox} />
        <Pressable
          accessibilityRole="link"
          hitSlop={{ top: 15, bottom: 15 }}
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
        loading={props.isSending}
        terms={props.terms}
        onPress={props.buttonClick}
      >
        {t('earn.detail.subscribe')}
      </FlatButton>
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  footer: { justifyContent: 'center', gap: 18, height: FOOTER_CONTENT_HEIGHT },
  consent: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  link: { fontSize: guide.fontSize.S, color: colors.cyan, textDecorationLine: 'underline' },
  pressed: { color: 'rgba(0, 242, 237, 0.5)' },
})
