/*
 * Fills the shared promo card with the referral programme's cover and translated texts. A press
 * goes through openForUser to the referral page.
 */
import { useTranslation } from 'react-i18next'
import { HomeIcons } from '@/assets/HomeIcons'
import { openForUser } from '../../openForUser'
import { PromoCard } from './PromoCard'

export function ReferCard({ badge }: { badge?: string }) {
  const { t } = useTranslation()
  return (
    <PromoCard
      picture={HomeIcons.referCover}
      title={t('refer.title')}
      text={t('refer.invNote')}
      link={t('refer.invNow')}
      badge={badge}
      onPress={() => openForUser('referPage')}
    />
  )
}
