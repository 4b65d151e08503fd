// NotYet
export const FeedTabs = () => null
