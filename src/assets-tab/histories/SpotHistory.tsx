/*
 * Puts the spot wallet's history on screen, while `useSpotHistory` holds the state and prepares
 * labels, list and rows. Tabs and the wallet switch change that state, and a new `bookName`
 * remounts the list body.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { AccountTabs } from '../AccountTabs'
import { assetStyles } from '../assetStyles'
import { ContentBody } from './detail/ContentBody'
import { ContentHead } from './detail/ContentHead'
import { useSpotHistory } from './useSpotHistory'
import { WalletTypes } from './WalletTypes'

/** The movements of the spot wallet, by kind. */
export const SpotHistory = observer(({ route }: ScreenProps<'spotHistoryNew'>) => {
  const { t } = useTranslation()
  // The route may come without parameters, in which case the hook receives undefined as its type.
  const history = useSpotHistory(route.params?.type)
  return (
    <View style={assetStyles.page}>
      <MyTitleBar title={t('spotHistory.1')} />
      <AccountTabs labels={history.labels} selected={history.pageType} onChange={history.setPageType} />
      <ContentHead typeTitle={history.typeTitle}>
        {history.walletType && <WalletTypes value={history.walletType} onChange={history.setWalletType} />}
      </ContentHead>
      <ContentBody
        key={history.bookName}
        list={history.list}
        lineOf={history.lineOf}
        onRowPress={history.handleItemClick}
      />
    </View>
  )
})
