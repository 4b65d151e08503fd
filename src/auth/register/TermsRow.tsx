/*
 * Renders the consent row: a checkbox and a sentence with two links to the legal pages. The
 * consent itself is owned by the parent, and pressing a link opens its page without toggling the
 * box.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { CheckBox } from '@/components/press/CheckBox'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'

export function TermsRow({ isAgreed, onToggle }: { isAgreed: boolean; onToggle: () => void }) {
  const { t } = useTranslation()
  // The four parts are joined twice, as the visible sentence and as the checkbox's accessibility
  // label, so keep them in reading order.
  const [lead, terms] = [t('about.termsDesc1'), t('about.termOfService')]
  const [and, privacy] = [t('about.termsDesc2'), t('about.privacyPolicy')]
  // The result is a Text placed inside another Text, which lets the link wrap with the sentence
  // like ordinary words.
  const link = (text: string, route: 'userAgreement' | 'privacyPolicy') => (
    <Text
      style={[styles.text, styles.link]}
      accessibilityRole="link"
      onPress={() => navigator.navigate(route)}
    >
      {text}
    </Text>
  )
  return (
    <View style={styles.row}>
      <CheckBox
        checked={isAgreed}
        accessibilityLabel={[lead, terms, and, privacy].join(' ')}
        checkedIcon={<Icon name="fa-solid fa-circle-check" size={size} color={colors.primary} />}
        uncheckedIcon={<View style={styles.circle} />}
        onPress={onToggle}
      />
      <Text style={[styles.text, styles.sentence]}>
        {lead} {link(terms, 'userAgreement')} {and} {link(privacy, 'privacyPolicy')}
      </Text>
    </View>
  )
}

/**
 * Shared by the ticked icon and the empty circle, so both states take the same size; the circle's
 * radius is 9.
 */
const size = 18
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10, marginTop: 16, marginBottom: 22 },
  circle: { width: size, height: size, borderWidth: 1, borderRadius: size / 2, borderColor: colors.grey5 },
  sentence: { flex: 1 },
  text: { fontSize: guide.fontSize.S, lineHeight: 18, color: colors.grey8 },
  link: { color: colors.primary },
})
