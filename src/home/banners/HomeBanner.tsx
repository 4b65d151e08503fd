/*
 * Shows the banners from useBanner in a carousel, or the app's own drawing when none is left. A
 * picture that fails puts its address on the missing list, and the next render leaves that banner
 * out. The return of the network empties the list, so those pictures are asked for again.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, StyleSheet, View } from 'react-native'
import { Carousel } from '@/components/carousel/Carousel'
import { PageDots } from '@/components/carousel/PageDots'
import { useCarousel } from '@/components/carousel/useCarousel'
import { Image } from '@/components/pictures/Image'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { networkStatus } from '@/core/net/networkStatus'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { DefaultBanner } from './DefaultBanner'
import { useBanner } from './useBanner'

const period = 5000

/** The exchange's banners, turning by themselves. One whose picture is missing is left out. */
export const HomeBanner = observer(() => {
  const { t } = useTranslation()
  // Holds addresses rather than positions, because positions shift as soon as one banner is left
  // out.
  const [missing, setMissing] = useState<string[]>([])
  // Set by the first picture that loads and never reset, so the default drawing doesn't come back
  // under later pictures. It still appears when no banner is left.
  const [hasLoaded, setHasLoaded] = useState(false)
  // The home tab stays mounted, so a picture that failed offline would be missing until the next start.
  useEffect(
    () =>
      reaction(
        () => networkStatus.isConnect,
        (isBack) => isBack && setMissing([]),
      ),
    [],
  )
  // A banner without an address drops out as well. If one of three fails, two remain, and the page
  // count, the dots and the spoken numbers all follow the shorter list.
  const banners = useBanner().data.filter(({ url }) => url && !missing.includes(url))
  const carousel = useCarousel({ count: banners.length, size: Screen.screenWidth, period })
  return (
    <View style={styles.block}>
      {banners.length ? (
        <Carousel carousel={carousel}>
          {banners.map(({ url, key, nativePage, goDetail }, at) => (
            <TouchableOpacity
              key={url}
              style={styles.frame}
              accessibilityLabel={t('home.banner', { number: at + 1 })}
              disabled={key === '/' && !nativePage}
              onPress={goDetail}
            >
              {/* It was there before the banners were, and stays until a picture covers it. */}
              {at === 0 && !hasLoaded && <DefaultBanner />}
              <Image
                source={{ uri: url }}
                style={StyleSheet.absoluteFill}
                onLoad={() => setHasLoaded(true)}
                onError={() => setMissing((known) => [...known, url])}
              />
            </TouchableOpacity>
          ))}
        </Carousel>
      ) : (
        <View style={styles.frame}>
          <DefaultBanner />
        </View>
      )}
      <PageDots count={banners.length} page={carousel.page} />
    </View>
  )
})

/**
 * Leaves 15 points at each side on iOS and 20 elsewhere. A 390 point wide iPhone gives 360, and
 * the frame is then 360 * 166 / 442, about 135 points high.
 */
const width = Screen.screenWidth - (Platform.OS === 'ios' ? 30 : 40)
const styles = StyleSheet.create({
  block: { gap: 6, marginTop: 4 },
  frame: {
    alignSelf: 'center',
    width,
    height: (width * 166) / 442,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: appTheme.colors.grey2,
  },
})
