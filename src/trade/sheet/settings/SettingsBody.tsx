/*
 * Lays out the ratios and switches that a `SettingPage` describes. The account's settings pass
 * through `change` into a local draft, which the hook saves when this component unmounts. The link
 * switch and the margin input mode bypass the draft and act on their stores at once.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import type { User } from '@/account/user/User'
import { popupWindow } from '../../shared/popupWindow'
import type { Modal } from '../panels/Panel'
import { SheetSettings } from '../stores/SheetSettings'
import { RatioRow } from './RatioRow'
import { SwitchRow } from './SwitchRow'
import type { SettingPage } from './settingPages'
import { useSettingsDraft } from './useSettingsDraft'

/**
 * Multiples of the margin, so 3 is offered as 300%.
 */
const profitRatios = [1, 3, 5, 7, 9]
/**
 * Positive, although the account may hold the stop-loss as a negative number. The draft keeps the
 * absolute value, so an account with -0.65 has 0.65 selected.
 */
const lossRatios = [0.6, 0.65, 0.7, 0.75, 0.8]

type Props = { page: SettingPage; user: User; panel: Modal }

/** The settings of one kind of product. Account settings are saved on unmount, device settings at once. */
export const SettingsBody = observer(({ page, user, panel }: Props) => {
  const { t } = useTranslation()
  // Pages that leave `sendsRatios` out pass false, and saving them sends the account's stop-loss
  // with the sign it has.
  const { draft, change } = useSettingsDraft(user, !!page.sendsRatios)
  const { isContractOrderMargin } = SheetSettings
  return (
    <ScrollView contentContainerStyle={styles.body}>
      {page.isMargin && (
        <>
          <RatioRow
            text={t('tradeSheet.margin.setProfitRatio')}
            ratios={profitRatios}
            value={draft.tp}
            onChoose={(tp) => change({ tp })}
          />
          <RatioRow
            text={t('tradeSheet.margin.setLossRatio')}
            ratios={lossRatios}
            value={draft.sl}
            onChoose={(sl) => change({ sl })}
          />
        </>
      )}
      {page.switches.map(([name, text]) => (
        <SwitchRow
          key={name}
          text={t(text)}
          value={draft[name]}
          onFlip={() => change({ [name]: !draft[name] })}
        />
      ))}
      <SwitchRow
        text={t(page.linkText)}
        value={panel.locked}
        onFlip={() => (panel.locked ? panel.unlock() : panel.lock())}
      />
      {page.isMargin && (
        <SwitchRow
          text={t('tradeSheet.margin.setOrderWithMargin')}
          value={isContractOrderMargin}
          onFlip={() => SheetSettings.setIsContractOrderMargin(!isContractOrderMargin)}
        />
      )}
    </ScrollView>
  )
})

const styles = StyleSheet.create({ body: { paddingVertical: 3, paddingHorizontal: popupWindow.gutter } })
