/*
 * Shows the kit's texts: the shared text classes, numbers, font weights, badges, underlines and a
 * header. It holds no state; the shared styles are fetched once per render and looked up by name.
 */
import { View } from 'react-native'
import { Header } from '../bars/Header'
import { Underline } from '../pictures/Underline'
import { Styles } from '../Styles'
import { Badge } from '../text/Badge'
import { Text } from '../text/Text'
import { Row, Section } from './Section'

/**
 * Each name is the style's key and also the text that is drawn, so a sample labels itself. `as
 * const` keeps the exact names, which lets the compiler check `styles[name]`.
 */
const classes = [
  'title',
  'subtitle',
  'body',
  'greyBody',
  'primaryBody',
  'yellowBody',
  'cyanSubtitle',
  'riseBody',
  'fallBody',
] as const

export function TextSection() {
  const styles = Styles()
  // The first two samples of the second row pass numbers, not strings, as children, to show how
  // the text formats them with and without `noCommasForNumber`. The last badge has no value, which
  // shows the bare form.
  return (
    <Section title="Texts">
      <Row>
        {classes.map((name) => (
          <Text key={name} style={styles[name]}>
            {name}
          </Text>
        ))}
      </Row>
      <Row>
        <Text>{1234567.891}</Text>
        <Text noCommasForNumber>{1234567}</Text>
        <Text style={{ fontWeight: '500' }}>Medium</Text>
        <Text style={{ fontWeight: '600' }}>SemiBold</Text>
        <Text style={{ fontWeight: 'bold' }}>Bold</Text>
      </Row>
      <Row>
        <Badge value={3} />
        <Badge value="+2.14%" badgeStyle={styles.riseBg} />
        <Badge value="-0.87%" badgeStyle={styles.fallBg} />
        <Badge />
      </Row>
      <View style={{ gap: 8 }}>
        <Underline />
        <Underline type="solid" />
      </View>
      <Header backgroundColor="#202020">
        <Text>Header</Text>
      </Header>
    </Section>
  )
}
