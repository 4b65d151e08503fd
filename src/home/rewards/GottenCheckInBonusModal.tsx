/*
 * Shows the amount and currency of a won bonus in a centred card and goes back when its button is
 * pressed. The task comes in through the route's params, and the card is handed to coverBelow once
 * it is mounted.
 */
import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { coverBelow } from '@/platform/coverBelow'

/** Shows the prize of the check-in task. */
export function GottenCheckInBonusModal({ route }: ScreenProps<'gottenCheckInBonusModal'>) {
  const { t } = useTranslation()
  // The params are optional, so the task can be undefined; the card then still opens, with its
  // title and button but no currency.
  const task = route.params?.task
  const card = useRef<View>(null)
  // An effect is needed because the ref is empty during the first render. What coverBelow returns
  // is passed on to React as the effect's cleanup, so it is called when the modal goes away. The
  // empty list keeps this to one run per mount.
  useEffect(() => (card.current ? coverBelow(card.current) : undefined), [])
  return (
    <View style={styles.layer}>
      <View ref={card} style={styles.card} role="dialog" aria-modal>
        <Svg source={Svgs.rewards.getBonus} height={67} adaptive={false} />
        <Text style={styles.title}>{t('rewardHub.getBonus.title')}</Text>
        <Text style={styles.prize}>{figure(Number(task?.prizeValue))}</Text>
        <Text style={styles.currency}>{task?.currency}</Text>
        <FlatButton rise containerStyle={styles.button} onPress={navigator.goBack}>
          {t('rewardHub.getBonus.confirm')}
        </FlatButton>
      </View>
    </View>
  )
}

/**
 * Read only while rendering, so the position below the component does no harm.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  card: {
    alignItems: 'center',
    minWidth: 300,
    padding: 24,
    borderRadius: 14,
    backgroundColor: colors.drawerModalBg,
  },
  title: { marginTop: 16, textAlign: 'center', fontSize: guide.fontSize.L },
  prize: { marginTop: 8, fontSize: 44, fontWeight: '700', color: colors.cyan },
  currency: { color: colors.cyan },
  button: { alignSelf: 'stretch', marginTop: 24 },
})
