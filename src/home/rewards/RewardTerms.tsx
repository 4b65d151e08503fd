/*
 * Lists the frequent questions as FaqItem rows and the rules as plain paragraphs, from translation
 * keys that are built once when the module loads.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { FaqItem } from './FaqItem'

/**
 * Numbers the keys from 0: keysOf('rule', 3) ends with 'rewardHub.rule.content.2'. The lengths are
 * fixed here, so a text added to the translations stays out of sight until its number is raised.
 */
const keysOf = (name: string, length: number) =>
  Array.from({ length }, (_, at) => `rewardHub.${name}.content.${at}`)
/**
 * These are only stems, completed in the render with the names of the question and the answer; the
 * keys of the rules are used whole.
 */
const questions = keysOf('faq', 17)
const rules = keysOf('rule', 3)

/** The questions and the rules under the tasks. */
export function RewardTerms() {
  const { t } = useTranslation()
  return (
    <View style={styles.terms}>
      <Text style={styles.title} accessibilityRole="header">
        {t('rewardHub.faq.title')}
      </Text>
      {questions.map((key) => (
        <FaqItem key={key} question={t(`${key}.quastion`)} answer={t(`${key}.answer`)} />
      ))}
      <Text style={styles.title} accessibilityRole="header">
        {t('rewardHub.rule.title')}
      </Text>
      {rules.map((key) => (
        <Text key={key} style={styles.rule}>
          {t(key)}
        </Text>
      ))}
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  terms: { paddingHorizontal: 20, paddingBottom: 40 },
  title: { marginTop: 32, marginBottom: 4, fontSize: guide.fontSize.L, fontWeight: '600' },
  rule: { marginTop: 10, fontSize: guide.fontSize.S, lineHeight: 18, color: colors.grey8 },
})
