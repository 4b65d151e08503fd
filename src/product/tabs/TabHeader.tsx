import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Tab } from '@/components/bars/Tab'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'

const { colors, guide } = appTheme

type Props = {
  /** Keys under "product.tab". */
  names: string[]
  store: { tabIndex: number; setTabIndex(index: number): void }
  /** What a tab shows lies below the screen's edge, so the page scrolls to it. */
  onPress: () => void
}

/** The bar of a product page's lower tabs. */
export const TabHeader = observer(({ names, store, onPress }: Props) => {
  const { t } = useTranslation()
  return (
    <Tab
      value={store.tabIndex}
      onChange={(index) => {
        store.setTabIndex(index)
        onPress()
      }}
      height={Screen.screenHeight >= 812 ? guide.space.mainTitle : undefined}
      edgeSpace={20}
      edgeAdaptive={false}
      shadowColor={colors.background}
      activeColor={colors.black}
      textStyle={styles.label}
    >
      {names.map((name) => (
        <Tab.Item key={name}>{t(`product.tab.${name}`)}</Tab.Item>
      ))}
    </Tab>
  )
})

const styles = StyleSheet.create({ label: { fontSize: guide.fontSize.L } })
