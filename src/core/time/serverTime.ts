const day = 86400000

/** The servers' clock is UTC+8. */
export const serverOffset = 8 * 3600000

/** A date whose UTC fields show the servers' time. */
export const serverClock = () => new Date(Date.now() + serverOffset)

/** Milliseconds since the servers' midnight. */
export const serverTimeOfDay = () => serverClock().getTime() % day

export const untilNextServerDay = () => day - serverTimeOfDay()

/** The current day at the servers, as "YYYY-MM-DD". */
export const serverDay = () => serverClock().toISOString().slice(0, 10)

/**
 * The last day of a request for everything up to today. Days travel without a zone. The later of the user's day and
 * the servers' includes the newest rows, whichever calendar the servers read it in.
 */
export const lastDayOf = (today: string) => (serverDay() > today ? serverDay() : today)
