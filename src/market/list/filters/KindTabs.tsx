import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { useTranslation } from 'react-i18next'
import { Tab } from '@/components/sheetKit'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { type MarketTab, TAB_INDEX } from '@/market/TAB_INDEX'
import { useRemoteSwitches } from './useRemoteSwitches'

const { colors, guide } = appTheme
const { FAVORITE, MARGIN, BINARY, SPOT, PERPETUAL } = TAB_INDEX
/** On a narrow phone the last tab would hardly be seen. */
const gap = Screen.screenWidth < 375 ? 12 : 18

type Props = Pick<ComponentProps<typeof Tab>, 'onScoll'> & {
  value: number
  /** The dictionary's name of each tab. */
  texts: Record<MarketTab, string>
  onChange: (tab: number) => void
}

/** The kinds of product that may be offered now. Without margin products the lists begin with the favourites. */
export const KindTabs = observer(({ value, texts, onChange, onScoll }: Props) => {
  const { t } = useTranslation()
  useRemoteSwitches((isMarginOn) => !isMarginOn && value === MARGIN && onChange(FAVORITE))
  const { marginEnable, binaryEnable, perpetualEnable } = RemoteConfig
  const tabs = [
    FAVORITE,
    marginEnable ? MARGIN : [],
    binaryEnable ? BINARY : [],
    SPOT,
    perpetualEnable ? PERPETUAL : [],
  ].flat()
  return (
    <Tab
      value={tabs.indexOf(value as typeof SPOT)}
      onChange={(place) => onChange(tabs[place]!)}
      onScoll={onScoll}
      gap={gap}
      edgeSpace={20}
      edgeAdaptive={false}
      shadowColor={colors.background}
      activeColor={colors.black}
      textStyle={{ fontSize: guide.fontSize.L }}
    >
      {tabs.map((tab) => (
        <Tab.Item key={tab}>{t(texts[tab])}</Tab.Item>
      ))}
    </Tab>
  )
})
