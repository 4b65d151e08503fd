/*
 * Lists a coin's chains under a title bar and reports the one tapped. It is meant as the child of
 * `WalletBottomSheet`, which supplies the closing function.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Chain } from '@/account/wallet/answers'
import { Option } from '@/components/lists/Option'
import { TitleBar } from '@/components/sheets/TitleBar'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'

type Props = {
  data: Chain[]
  value?: Chain
  onChange: (chain: Chain) => void
  /**
   * Added by `WalletBottomSheet` when it clones its child, so the parent leaves it out. It starts
   * the slide-out.
   */
  _bottomClose?: () => void
}

/** The chains of a coin, to choose one. */
export function NetworkModal({ data, value, onChange, _bottomClose }: Props) {
  const { t } = useTranslation()
  // The choice is reported before the sheet starts to slide out, so the field behind already has
  // the new chain.
  const handlePress = (chain: Chain) => {
    onChange(chain)
    _bottomClose?.()
  }
  return (
    <View style={styles.panel}>
      <TitleBar title={t('assets.modal.networkTitle')} showClose onPress={_bottomClose} />
      <ScrollView showsVerticalScrollIndicator={false}>
        {data.map((chain) => (
          <Option
            key={`${chain.chain} ${chain.mainnet}`}
            text={chain.chainShow}
            isSelected={chain.mainnet === value?.mainnet}
            onPress={() => handlePress(chain)}
          />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * The maximum of 500 equals the slide distance that `SelectChainDropdown` passes; a higher panel
 * would not slide out completely.
 */
const styles = StyleSheet.create({
  panel: {
    minHeight: 180,
    maxHeight: 500,
    paddingBottom: 24,
    borderTopLeftRadius: Screen.w(15),
    borderTopRightRadius: Screen.w(15),
    backgroundColor: appTheme.colors.bottomBackground,
  },
})
