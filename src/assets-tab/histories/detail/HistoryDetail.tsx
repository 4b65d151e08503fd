/*
 * Shows one history record as a column of labelled values. The record and its kind arrive as route
 * parameters, detailLines turns them into pairs, and each pair becomes one row. Nothing is fetched
 * here, so whatever the caller passes is all that can be shown.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { assetStyles, gutter } from '@/assets-tab/assetStyles'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { ForItsOwner } from '@/components/ForItsOwner'
import { EvenText } from '@/components/text/EvenText'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { detailLines } from './detailLines'

/** An address or a hash. */
const code = /^\S{30,}$/

/** One record of the spot history, as its list received it. A link opens the screen without any. */
export const HistoryDetail = observer(({ route }: ScreenProps<'historyDetail'>) => {
  const { t } = useTranslation()
  const { data, type } = route.params ?? {}
  // detailLines reads the record's fields at once, so it is called only when there is a record;
  // otherwise the page keeps its title bar and has no rows.
  const lines = data ? detailLines(type, data, t) : []
  // The label is also the React key, so the labels of one record must differ. A 64-character hash
  // matches the code pattern, while "1,234.5 USDT" fails because it has a space, and a numeric id
  // takes the plain branch too.
  return (
    <View style={assetStyles.page}>
      <MyTitleBar title={t('spotHistory.8')} />
      <ScrollView contentContainerStyle={styles.lines}>
        <ForItsOwner>
          {lines.map(([label, value]) => (
            <View key={label} role="group" aria-label={label} style={styles.line}>
              <Text style={styles.label}>{label}</Text>
              {typeof value === 'string' && code.test(value) ? (
                <View style={styles.code}>
                  <EvenText style={[styles.value, styles.codeText]} selectable>
                    {value}
                  </EvenText>
                </View>
              ) : (
                <Text style={[styles.value, styles.fact]} selectable noCommasForNumber>
                  {value}
                </Text>
              )}
            </View>
          ))}
        </ForItsOwner>
      </ScrollView>
    </View>
  )
})

/**
 * A code takes a fixed 70% of the row, while a fact is only as wide as its text needs, up to the
 * same share.
 */
const styles = StyleSheet.create({
  lines: { paddingHorizontal: gutter },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 12 },
  label: { lineHeight: 20, color: appTheme.colors.grey5 },
  value: { lineHeight: 20, textAlign: 'right' },
  fact: { flexShrink: 1, maxWidth: '70%' },
  code: { width: '70%' },
  codeText: { alignSelf: 'flex-end' },
})
