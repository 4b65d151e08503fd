/** Whether the app runs in a frame of its own, so that this page has nothing more to show. Never on a phone. */
export const showPhoneFrame = (): boolean => false
