/*
 * Explains the referral rules on one scrolling page: titled sections, a table of rates and worked
 * examples. Most of the words are looked up by text keys, while the volumes and rates stand here
 * as they are shown. Nothing is loaded or calculated, so a change to the rates has to be made by
 * hand, here and in the texts that mention them.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Divider } from '@/components/pictures/Divider'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { TitledPage } from '../TitledPage'
import { TextLink } from './TextLink'

/**
 * The volume also serves as the React key of its row, so no two tiers may have the same one.
 */
const tiers = [
  { volume: '<10,000', rate: '5%' },
  { volume: '10,000 - 50,000', rate: '15%' },
  { volume: '50,000 - 70,000', rate: '20%' },
  { volume: '70,000 - 100,000', rate: '25%' },
]
/**
 * Each name stands for two texts: ex1 needs both refer.ex1Title and refer.ex1Formula.
 */
const examples = ['ex1', 'ex2', 'ex3']

/**
 * The top volume has a row of its own after the tiers, since it offers a link to the support where
 * the others have a rate.
 */
function RateTable() {
  const { t } = useTranslation()
  return (
    <View style={styles.table}>
      <Divider />
      <View style={styles.row}>
        <Text style={styles.head}>{t('refer.volTitle')}</Text>
        <Text style={styles.head}>{t('refer.commissionRate')}</Text>
      </View>
      <Divider />
      {tiers.map(({ volume, rate }) => (
        <View key={volume} style={styles.row}>
          <Text style={styles.cell}>{volume}</Text>
          <Text style={styles.cell}>{rate}</Text>
        </View>
      ))}
      <View style={styles.row}>
        <Text style={styles.cell}>{'>100,000'}</Text>
        <TextLink
          text={t('refer.contact')}
          style={styles.contact}
          onPress={() => navigator.navigate('supportPage')}
        />
      </View>
    </View>
  )
}

export function ReferRule() {
  const { t } = useTranslation()
  // A plain function that is called while rendering, not a component: it takes two text keys and
  // shares the t of the page.
  const section = (title: string, text: string) => (
    <>
      <Text style={styles.title} accessibilityRole="header">
        {t(title)}
      </Text>
      <Text style={styles.text}>{t(text)}</Text>
    </>
  )
  return (
    <TitledPage title={t('refer.invRule')}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
        {section('refer.howItWorks', 'refer.howItWorksDesc')}
        {section('refer.commissionRates', 'refer.commissionRatesDesc')}
        <RateTable />
        <Text style={styles.text}>{t('refer.forEx')}</Text>
        {examples.map((example) => (
          <View key={example} style={styles.example}>
            <Text>{t(`refer.${example}Title`)}</Text>
            <Text style={styles.text}>{t(`refer.${example}Formula`)}</Text>
          </View>
        ))}
        {section('refer.ruleTerms', 'refer.rulesTermsContent')}
      </ScrollView>
    </TitledPage>
  )
}

const { colors, guide } = appTheme
/**
 * TextLink aligns itself to the start, which in a row means the top, so the contact text needs its
 * small top margin to come down. Its fixed width and right alignment end it at the edge of the
 * table, like the rates.
 */
const styles = StyleSheet.create({
  body: { paddingHorizontal: 20, paddingBottom: 40 },
  title: { marginTop: 20, marginBottom: 8, fontSize: guide.fontSize.L, fontWeight: '500' },
  text: { lineHeight: 24, color: colors.grey5 },
  table: { marginVertical: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 40,
  },
  head: { flexShrink: 1, fontSize: guide.fontSize.S, color: colors.grey5 },
  cell: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'] },
  contact: { width: 150, marginTop: 4, textAlign: 'right', fontSize: guide.fontSize.S },
  example: { marginTop: 15, marginLeft: 16 },
})
