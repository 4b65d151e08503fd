/*
 * Chooses what stands below the tabs: product facts, the feed or the column titles of the rounds.
 * The choice follows the observable tab type, so a change of tab redraws it. For the product
 * facts, the margin limits and trading hours are joined with the catalogue's sections into one
 * list.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { FeedTabs } from '@/chart/feeds/FeedTabs'
import { useCatalogue } from '@/components/useCatalogue'
import { displayName } from '@/core/language/displayName'
import { catalogueInfo } from '@/product/info/catalogueInfo'
import { InfoList } from '@/product/info/InfoList'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import { OptionsRoundHeader } from './OptionsRoundHeader'
import { OptionsTabStore, STATIC } from './OptionsTabStore'

const OptionsProductInfo = observer(() => {
  const { t } = useTranslation()
  const catalogue = useCatalogue('productInfo')
  const tracker = trackerOf(BinaryPanel.chart)
  // Until there is a tracker, the tab stays empty, since its code, name and limits all come from
  // it.
  if (!tracker) return null
  const { tradeHours, sections } = catalogueInfo(tracker.detail.code, 'introduction', { t, ...catalogue })
  const terms = [
    { title: t('productInfoKey.name'), value: displayName(tracker.detail.name) },
    { title: t('productInfoKey.minMargin'), value: `${tracker.min} USDT` },
    { title: t('productInfoKey.maxMargin'), value: `${tracker.max} USDT` },
    { title: t('productInfoKey.tradeHours'), value: tradeHours },
  ]
  return <InfoList lines={[...terms, ...sections]} />
})

/** What the chosen tab shows. The rounds under the column titles are the rows of the page's own list. */
export const OptionsTabBody = observer(() => {
  if (OptionsTabStore.type === STATIC.TYPE_INFO) return <OptionsProductInfo />
  if (OptionsTabStore.type === STATIC.TYPE_FEED) return <FeedTabs />
  // Any other type ends up here, while the page's list fills its rows for TYPE_ORDERS alone. A new
  // tab needs its own branch above, or it would show titles without rounds.
  return <OptionsRoundHeader />
})
