/*
 * Lists the events of one day, with a button in the corner of the tab row that opens the day
 * picker. `useCalendar` holds the day, its events and the open state; this component only lays
 * them out and passes the picker's answer back.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { DropButton } from '../../DropButton'
import { barCorner } from '../barCorner'
import { FeedFoot } from '../FeedFoot'
import { CalendarRow } from './CalendarRow'
import { DayPicker } from './DayPicker'
import { useCalendar } from './useCalendar'

/** The economic events of today or one of the six days before. */
export const CalendarFeed = observer(() => {
  const calendar = useCalendar()
  // Without events, `FeedFoot` tells loading, failure and an empty day apart. The picker is
  // mounted only while open, so it starts from the current day each time.
  return (
    <>
      <View style={barCorner}>
        <DropButton title={calendar.title} onPress={calendar.handleDateOpen} />
      </View>
      {calendar.events.length ? (
        <View style={styles.events}>
          {calendar.events.map((event) => (
            <CalendarRow key={event.title} data={event} />
          ))}
        </View>
      ) : (
        <FeedFoot firstPage={calendar.day} hasRows={false} />
      )}
      {calendar.open && (
        <DayPicker
          date={calendar.date}
          earliest={calendar.earliest}
          latest={calendar.latest}
          onConfirm={calendar.handleDateConfirm}
          onCancel={calendar.handleDateCencal}
        />
      )}
    </>
  )
})

const styles = StyleSheet.create({
  events: { gap: 18, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 24 },
})
