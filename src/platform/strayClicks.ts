/** On phones a touch belongs to what it began on. */
export function dropStrayClicks() {}
