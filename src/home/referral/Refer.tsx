/*
 * Lays out the invitation page: an introduction, the steps, a banner, two figures, the code and
 * link to copy, and a main button. Figures, texts and handlers come from one hook, and the page
 * only decides where they go. It is an observer, so it draws again when observable values that it
 * reads while rendering change.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Divider } from '@/components/pictures/Divider'
import { Svg } from '@/components/pictures/Svg'
import { FlatButton } from '@/components/press/FlatButton'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { TitledPage } from '../TitledPage'
import { AffiliateBanner } from './AffiliateBanner'
import { CopyRow } from './CopyRow'
import { ReferFigure } from './ReferFigure'
import { ReferSteps } from './ReferSteps'
import { TextLink } from './TextLink'
import { useRefer } from './useRefer'

/** Where a user invites friends and sees what they have brought in. */
export const Refer = observer(() => {
  const { t } = useTranslation()
  const refer = useRefer()
  // The handler is optional. Without it there is no button in the title bar, and the two figures
  // below get no onPress, which disables them and takes away their underline. All three ways to
  // the dashboard therefore come and go together.
  const dashboardButton = refer.handleDashboard && (
    <TouchableOpacity
      hitSlop={reach}
      accessibilityLabel={t('refer.referralOverview')}
      onPress={refer.handleDashboard}
    >
      <Svg source={Svgs.other.dashboard} width={18} adaptive={false} />
    </TouchableOpacity>
  )
  // Both copy rows share one handler, which receives the full text of the row that was pressed.
  // The main button also has a single handler for guests and users. Only its label is chosen here,
  // so the handler has to make the same distinction, or the button would do something other than
  // it says.
  return (
    <TitledPage title={t('refer.title')} rightComponent={dashboardButton}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
        <View style={styles.intro}>
          <Text style={styles.heading}>{t('refer.subTitle')}</Text>
          <Text style={styles.description}>{t('refer.desc')}</Text>
          <TextLink text={t('refer.rules')} onPress={() => navigator.navigate('referRulePage')} />
        </View>
        <ReferSteps />
        <AffiliateBanner />
        <View style={styles.figures}>
          <ReferFigure
            caption={t('refer.commission')}
            value={refer.commission}
            unit="USDT"
            onPress={refer.handleDashboard}
          />
          <View style={styles.rule} />
          <ReferFigure
            caption={t('refer.commissionRate')}
            value={refer.rate}
            onPress={refer.handleDashboard}
          />
        </View>
        <View style={styles.codes}>
          <CopyRow label={t('refer.id')} text={refer.code} onCopy={refer.handleCopy} />
          <Divider />
          <CopyRow label={t('refer.link')} text={refer.link} onCopy={refer.handleCopy} />
        </View>
        <FlatButton rise onPress={refer.handleMain}>
          {t(refer.isSignedIn ? 'refer.share' : 'user.login.title')}
        </FlatButton>
      </ScrollView>
    </TitledPage>
  )
})

const { colors } = appTheme
/**
 * Adds 14 on each side, so the icon of 18 can be pressed across a width of 46.
 */
const reach = { top: 14, bottom: 14, left: 14, right: 14 }
/**
 * The gap of the body spaces the blocks, so they need no outer margins. In the figures box the
 * border leaves 90 of the 93, and the centred rule of 64 keeps 13 free above and below.
 */
const styles = StyleSheet.create({
  body: { gap: 20, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 32 },
  intro: { gap: 10 },
  heading: { fontSize: 27, lineHeight: 34, fontWeight: 'bold' },
  description: { lineHeight: 20, color: colors.grey5 },
  figures: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 93,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: colors.greyOutline,
  },
  rule: { width: 1.5, height: 64, backgroundColor: colors.greyOutline },
  codes: { paddingHorizontal: 16, borderRadius: 10, backgroundColor: colors.headerTitleBg },
})
