/*
 * Shows the chart's switches in two groups and holds the user's changes back until the sheet
 * closes. A press on a tick builds a new record in local state, and the ticks show that record
 * instead of the stored one. When the sheet closes or the component unmounts, the effect's cleanup
 * hands the record to the store.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { useLatest } from '@/components/useLatest'
import { appTheme } from '@/core/theme/appTheme'
import type { Features } from './features'
import { SettingsSheet } from './SettingsSheet'
import { Tick } from './Tick'
import { chartSettings } from './TradingviewStore'

/**
 * These are the keys of the features record and also the ends of the translation keys of the
 * headings.
 */
const groups = ['orderDisplay', 'chartDisplay'] as const

/** The sheet with the chart's six switches. Every way of closing it saves them. */
export const Feature = observer(() => {
  const { t } = useTranslation()
  const settings = chartSettings()
  const [edited, setEdited] = useState<Features>()
  const features = edited ?? settings.getFeature()
  const isOpen = settings.isShowFeature()

  // Leaving the page closes the sheet too, without a press on it.
  const latest = useLatest(edited)
  // The cleanup does the saving, so it runs on every way out. It reads the ref because its own
  // closure would still hold the value of edited from the opening. Without an edit nothing is
  // written, and clearing the state makes the next opening start from the stored switches.
  useEffect(() => {
    if (!isOpen) return
    return () => {
      if (latest.current) settings.setFeature(latest.current)
      setEdited(undefined)
    }
  }, [isOpen, settings, latest])

  return (
    <SettingsSheet
      id="tradingView.featureSheet"
      title={t('tradingview.features.title')}
      height={320}
      isOpen={isOpen}
      onClose={() => settings.toggleShowFeature(false)}
    >
      <View style={styles.groups}>
        {groups.map((group) => (
          <View key={group} style={styles.group}>
            <Text style={styles.heading}>{t(`tradingview.features.${group}`)}</Text>
            {Object.entries(features[group]).map(([name, isOn]) => (
              <Tick
                key={name}
                title={t(`tradingview.features.${name}`)}
                isOn={isOn}
                style={styles.tick}
                onPress={() => setEdited({ ...features, [group]: { ...features[group], [name]: !isOn } })}
              />
            ))}
          </View>
        ))}
      </View>
    </SettingsSheet>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  groups: { paddingHorizontal: 20 },
  group: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 18 },
  heading: { width: '100%', marginBottom: 4, fontSize: guide.fontSize.S, color: colors.grey8 },
  tick: { width: '50%', height: 42, paddingRight: 8 },
})
