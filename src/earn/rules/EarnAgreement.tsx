/*
 * Shows the earn agreement from the dictionaries: a header, numbered sections and a footer, in one
 * scroll view. The sections are read as a list, so their number and order are up to the dictionary
 * of the language. If that entry holds no list, the header and footer still appear.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/sheetKit'
import { Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { earnStyles } from '../earnStyles'
import { useTranslationHelper } from './useTranslationHelper'
import { WithDotItem } from './WithDotItem'

/**
 * The shape expected of a dictionary entry; nothing checks it at run time. Titles must differ
 * between sections, and the texts within a list, because they are used as keys. Numbers don't
 * belong in the titles: they are added from the position, so the first section starts with "1. ".
 */
type Section = { title: string; text?: string; list?: { label?: string; text: string }[] }

export function EarnAgreement() {
  const { t, getLocalizedArray } = useTranslationHelper()
  return (
    <View style={earnStyles.page}>
      <MyTitleBar title={t('earn.agreement.title')} />
      <ScrollView contentContainerStyle={[earnStyles.gutter, styles.content]}>
        <View style={styles.section}>
          <Text style={styles.heading} accessibilityRole="header">
            {t('earn.agreement.header.title')}
          </Text>
          <Text style={styles.text}>{t('earn.agreement.header.content')}</Text>
        </View>
        {getLocalizedArray<Section>('earn.agreement.items').map(({ title, text, list }, index) => (
          <View key={title} style={styles.section}>
            <Text style={styles.title} accessibilityRole="header">{`${index + 1}. ${title}`}</Text>
            {!!text && <Text style={styles.text}>{text}</Text>}
            {list?.map((entry) => (
              <WithDotItem key={entry.text} dotContainerHeight={lineHeight}>
                <Text style={styles.text}>
                  {!!entry.label && <Text style={styles.label}>{`${entry.label}: `}</Text>}
                  {entry.text}
                </Text>
              </WithDotItem>
            ))}
          </View>
        ))}
        <Text style={styles.text}>{t('earn.agreement.footer')}</Text>
      </ScrollView>
    </View>
  )
}

/**
 * Shared by the text and the box around each dot, so that the dot is centred on the first line: 22
 * less the dot's 4 leaves 9 above and below. Changing only one of the two would move the dots off
 * their lines.
 */
const lineHeight = 22
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  content: { gap: 24, paddingTop: 8, paddingBottom: 40 },
  section: { gap: 8 },
  heading: { fontSize: guide.fontSize.XL, fontWeight: '500' },
  title: { fontSize: guide.fontSize.L, fontWeight: '500' },
  text: { lineHeight, color: colors.grey8 },
  label: { fontWeight: '500' },
})
