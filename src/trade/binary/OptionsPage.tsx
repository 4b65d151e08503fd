import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { ViewWrapper } from '@/components/sheets/ViewWrapper'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { OptionsContent } from './page/OptionsContent'
import { OptionsTitleBar } from './page/OptionsTitleBar'
import { useOptionsPage } from './page/useOptionsPage'
import { BinaryResultDialog } from './result/BinaryResultDialog'

/** The game page of Flarion: one contract in rounds of one length. */
export const OptionsPage = observer(({ route }: ScreenProps<'optionsPage'>) => {
  const page = useOptionsPage(route.params)
  return (
    <ViewWrapper style={styles.page}>
      <OptionsTitleBar goBack={page.handleBack} />
      <OptionsContent key={page.contentKey} />
      {page.hasResultDialog && <BinaryResultDialog />}
    </ViewWrapper>
  )
})

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appTheme.colors.background } })
