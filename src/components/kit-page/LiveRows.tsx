/*
 * Puts load on the screen with prices that change on a timer, next to a slider and a sheet to try
 * meanwhile. The row objects live outside React and are observable. The timer changes them, and
 * just the small observer texts that read a changed field render again, not the list around them.
 * Starting and stopping goes through one flag, whose effect owns the timer.
 */
import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { memo, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ColorTheme } from '../ColorTheme'
import { CoinLogo } from '../pictures/CoinLogo'
import { FlatButton } from '../press/FlatButton'
import { StepSlider } from '../StepSlider/StepSlider'
import { BottomSheet } from '../sheets/BottomSheet'
import { SheetWrapper } from '../sheets/SheetWrapper'
import { Text } from '../text/Text'
import { Row, Section } from './Section'

/**
 * One row's data. Its fields are observable, so the texts that read them follow without any props
 * changing.
 */
class LiveRow {
  price = 100
  change = 0

  constructor(readonly code: string) {
    makeAutoObservable(this)
  }

  /**
   * Starts from 100 each time, not from the last price, so the price never drifts: the change lies
   * between -5 and 5 and the price between 95 and 105. A random 0.75 gives 2.5 and 102.5. MobX
   * runs the method as an action, so observers see both fields change together.
   */
  move() {
    this.change = Math.random() * 10 - 5
    this.price = 100 + this.change
  }
}

const codes = ['BTC', 'ETH', 'SOL', 'XRP', 'ADA']
/**
 * Twenty rows over five codes, so each code comes four times and can't serve as a key. Being at
 * module level, the rows keep their last prices when the view is closed.
 */
const rows = Array.from({ length: 20 }, (_, at) => new LiveRow(codes[at % codes.length]!))
/**
 * In milliseconds.
 */
const period = 100

const Price = observer(({ row }: { row: LiveRow }) => (
  <Text style={styles.price}>{row.price.toFixed(2)}</Text>
))
/**
 * Taking `change` out of the row in the parameter list still counts as a read within the observed
 * render, so the text is tracked. Zero gets the up colour.
 */
const Change = observer(({ row: { change } }: { row: LiveRow }) => (
  <Text style={[styles.change, { color: change < 0 ? ColorTheme.getDownColor() : ColorTheme.getUpColor() }]}>
    {`${change.toFixed(2)}%`}
  </Text>
))
/**
 * The row object stays the same, so `memo` skips this line when the parent renders, for example
 * when the sheet opens. It reads just the code itself and leaves the moving fields to its two
 * observers.
 */
const Line = memo(({ row }: { row: LiveRow }) => (
  <View style={styles.row}>
    <CoinLogo code={row.code} size={18} />
    <Text style={styles.name}>{row.code}</Text>
    <Price row={row} />
    <Change row={row} />
  </View>
))

/**
 * Holds the slider's value itself, so dragging renders this part and not the twenty rows.
 */
function Share() {
  const [share, setShare] = useState<number | string>(0)
  return (
    <StepSlider
      accessibilityLabel="Share over rows"
      range={{ min: 0, max: 100 }}
      step={4}
      value={share}
      setValue={setShare}
    />
  )
}

/**
 * Twenty rows that change ten times a second, as in a busy market, and controls that must stay smooth
 * meanwhile.
 */
export function LiveRows() {
  const [isLive, setIsLive] = useState(false)
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    if (!isLive) return
    const moving = setInterval(() => {
      for (const row of rows) row.move()
    }, period)
    // Runs when the rows are stopped and when the view goes away. Without it the timer would go
    // on, and a restart would add a second one.
    return () => clearInterval(moving)
  }, [isLive])
  return (
    <Section title="Live rows">
      <Row>
        <FlatButton
          grey1
          small
          width={120}
          title={isLive ? 'Stop rows' : 'Move rows'}
          onPress={() => setIsLive(!isLive)}
        />
        <FlatButton grey1 small width={120} title="Sheet over rows" onPress={() => setIsOpen(true)} />
      </Row>
      <Share />
      {rows.map((row, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change places.
        <Line key={at} row={row} />
      ))}
      <SheetWrapper id="kit.rows">
        <BottomSheet
          title="Over rows"
          isVisible={isOpen}
          close={() => setIsOpen(false)}
          style={{ height: 400 }}
        >
          <Text style={styles.note}>The rows go on below.</Text>
        </BottomSheet>
      </SheetWrapper>
    </Section>
  )
}

/**
 * The fixed widths of the numbers keep the columns still while 99.50 turns into 100.50.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 24 },
  name: { flex: 1 },
  price: { width: 64, textAlign: 'right' },
  change: { width: 64, textAlign: 'right' },
  note: { padding: 20 },
})
