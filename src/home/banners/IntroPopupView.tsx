/*
 * Lays out the pop-up's window: a carousel of picture cards, its dots, a button for the current
 * banner and a close button. The state from useCarousel ties them together: progress moves and
 * scales the cards, while page selects both the dot and the banner that the button opens. The
 * parent decides whether the window is visible, so closing is only reported through onClose.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useTranslation } from 'react-i18next'
import { Animated, StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Carousel } from '@/components/carousel/Carousel'
import { PageDots } from '@/components/carousel/PageDots'
import { useCarousel } from '@/components/carousel/useCarousel'
import { Image } from '@/components/pictures/Image'
import { Svg } from '@/components/pictures/Svg'
import { FlatButton } from '@/components/press/FlatButton'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import type { LinkedBanner } from './useBanner'

type Props = { data: LinkedBanner[]; onClose: () => void }

/**
 * On a 390 point wide screen a card is 312 wide, and about 250 when scaled to 0.8. The middle of
 * the next page lies 390 from the centre; moved in by 95, the card begins at about 170, so some 25
 * points show before the screen's edge at 195.
 */
const peek = 95

/** The cards beside the one in view are smaller, and move in far enough to be seen. */
function parallax(progress: Animated.Value, page: number) {
  // The clamp holds cards that are further away at the outer values: with progress at 0, page 2
  // has the same shift and scale as page 1.
  const between = (...outputRange: number[]) =>
    progress.interpolate({ inputRange: [page - 1, page, page + 1], outputRange, extrapolate: 'clamp' })
  // The shift stands before the scale, so it counts in full points. In the other order, 95 would
  // shrink to 76 for a card at 0.8.
  return { transform: [{ translateX: between(-peek, 0, peek) }, { scale: between(0.8, 1, 0.8) }] }
}

/** The content of the daily pop-up: a card for each banner, and a button that opens the current one. */
export function IntroPopupView({ data, onClose }: Props) {
  const { t } = useTranslation()
  const carousel = useCarousel({ count: data.length, size: Screen.screenWidth })
  // Hooks must run on every render, so the empty list can only be left here, after useCarousel.
  if (!data.length) return null
  return (
    <View style={styles.layer}>
      <Carousel carousel={carousel}>
        {data.map(({ popUpUrl }, at) => (
          <Animated.View key={popUpUrl} style={[styles.card, parallax(carousel.progress, at)]}>
            <LinearGradient colors={[colors.rise2, colors.grey1]} style={StyleSheet.absoluteFill} />
            <Image
              source={{ uri: popUpUrl }}
              style={StyleSheet.absoluteFill}
              accessibilityLabel={t('home.banner', { number: at + 1 })}
            />
          </Animated.View>
        ))}
      </Carousel>
      <PageDots count={data.length} page={carousel.page} color={colors.lightText} onPress={carousel.show} />
      <FlatButton
        rise
        width={Screen.screenWidth * 0.7}
        containerStyle={styles.join}
        onPress={data[carousel.page]?.goDetail}
      >
        {t('modal.popup.join')}
      </FlatButton>
      <TouchableOpacity style={styles.close} accessibilityLabel={t('kit.close')} onPress={onClose}>
        <View style={styles.ring}>
          <Svg source={Svgs.other.close} width={16} stroke={colors.trueWhite} adaptive={false} />
        </View>
      </TouchableOpacity>
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000CC' },
  card: {
    alignSelf: 'center',
    width: '80%',
    height: 400,
    marginBottom: 10,
    borderRadius: 16,
    overflow: 'hidden',
  },
  join: { marginTop: 28, marginBottom: 31 },
  close: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.trueWhite,
  },
})
