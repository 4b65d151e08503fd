/*
 * Shows the kit's pictures: coin logos in two sizes, an icon in a circle with and without its
 * mask, gauges at three rates, and the box for an empty list. It holds no state.
 */
import { Svgs } from '@/assets/Svgs'
import { CoinLogo } from '../pictures/CoinLogo'
import { EmptyBox } from '../pictures/EmptyBox'
import { Speedometer } from '../pictures/Speedometer'
import { SvgCircle } from '../pictures/SvgCircle'
import { Text } from '../text/Text'
import { Row, Section } from './Section'

/**
 * The last code is not a coin, so the row also shows what the logo does with a code it doesn't
 * know. Both sizes can use the codes as keys, because each mapped list has its own key scope.
 */
const coins = ['BTC', 'ETH', 'USDT', 'SOL', 'XRP', 'ADA', 'DOGE', 'NOSUCHCOIN']

export const PictureSection = () => (
  <Section title="Pictures">
    <Row>
      {coins.map((code) => (
        <CoinLogo key={code} code={code} size={30} />
      ))}
      {coins.map((code) => (
        <CoinLogo key={code} code={code} size={12} />
      ))}
    </Row>
    <Row>
      <SvgCircle source={Svgs.security.kyc} size={18} bgSize={32} bgColor="#2A2A2A" stroke="#00A5FF" />
      <SvgCircle source={Svgs.security.kyc} size={18} bgSize={32} bgColor="#2A2A2A" stroke="#00A5FF" mask />
    </Row>
    <Row>
      {[0, 50, 82].map((rate) => (
        <Speedometer key={rate} rate={rate} backgroundColor="#121212">
          <Text style={{ marginTop: 22, textAlign: 'center' }}>{`${rate}%`}</Text>
        </Speedometer>
      ))}
    </Row>
    <EmptyBox context="noOrder" style={{ height: 150 }} />
  </Section>
)
