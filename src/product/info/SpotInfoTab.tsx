/*
 * Lists the facts of the coin on the spot chart: its name from the ticket, the rest from the
 * catalogue under the ticket's id. Labels come from the app's own texts.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { useCatalogue } from '@/components/useCatalogue'
import { Core } from '@/core/Core'
import { displayName } from '@/core/language/displayName'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import type { InfoLine } from './InfoLine'
import { InfoList } from './InfoList'

export const SpotInfoTab = observer(() => {
  const { t } = useTranslation()
  const { text } = useCatalogue('spotProductInfo')
  // Without a product there is nothing to look up. The exit follows the hooks, whose order must
  // not change between renders.
  if (!SpotPanel.chart) return null
  const ticket = Core.Launcher.spot.trade.store[SpotPanel.chart]
  const label = (name: string) => t(`spotProductInfoKey.${name}`)
  const fact = (field: string) => text(`${ticket?.id}.${field}`)
  const lines: InfoLine[] = [
    { title: label('name'), value: displayName(ticket?.config.name) },
    { title: label('issueTime'), value: fact('releaseDate') },
    { title: label('issueAmount'), value: fact('totalSupply') },
    { title: label('website'), value: fact('publicWeb'), copy: true },
    { title: label('whitePaper'), value: fact('whitePaper'), copy: true },
  ]
  // The heading depends on the description too, so it never stands above nothing.
  if (fact('description')) lines.push({ heading: label('about') }, { paragraph: fact('description') })
  return <InfoList lines={lines} />
})
