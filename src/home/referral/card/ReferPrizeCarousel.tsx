/*
 * Shows two promo cards in one carousel, the referral card first and the prize pool second, with
 * page dots below. A single carousel object drives both the slides and the dots, so they stay on
 * the same page.
 */
import { useTranslation } from 'react-i18next'
import { HomeIcons } from '@/assets/HomeIcons'
import { Carousel } from '@/components/carousel/Carousel'
import { PageDots } from '@/components/carousel/PageDots'
import { useCarousel } from '@/components/carousel/useCarousel'
import { Screen } from '@/core/theme/Screen'
import { openForUser } from '../../openForUser'
import { PromoCard } from './PromoCard'
import { ReferCard } from './ReferCard'
import { usePrize } from './usePrize'

/**
 * Must equal the number of cards inside the Carousel; the "1/2" and "2/2" badges are written by
 * hand and follow it too.
 */
const count = 2
const period = 5000

/** The referral programme and Flarion's prize pool in turn. */
export function ReferPrizeCarousel() {
  const { t } = useTranslation()
  // Starts at the usual prize and may change later, so the note is put together again on each
  // render.
  const prize = usePrize()
  const carousel = useCarousel({ count, size: Screen.screenWidth, period })
  return (
    <>
      <Carousel carousel={carousel}>
        <ReferCard badge="1/2" />
        <PromoCard
          picture={HomeIcons.referBinaryPrize}
          title={t('refer.titleBinaryPrize')}
          text={t('refer.binaryPrizeNote').replace('@@@', String(prize))}
          link={t('refer.participate')}
          badge="2/2"
          onPress={() => openForUser('binaryPrizePage')}
        />
      </Carousel>
      <PageDots count={count} page={carousel.page} />
    </>
  )
}
