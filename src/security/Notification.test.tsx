/*
 * Opens the message page on a prepared answer and checks its texts, their order and the number of
 * toasts.
 */
import { screen } from '@testing-library/react-native'
import { securityScreens } from '@/testing/securityScreens'
import { Notification } from './Notification'

const { app, open } = securityScreens()
/**
 * Oldest first, with one time in milliseconds and one as text, as the page has to read both. Month
 * 10 of a Date is November.
 */
const messages = [
  { content: 'Message one', time: new Date(2023, 10, 14, 23, 59).getTime() },
  { content: 'Message two', time: '2023-11-15 00:01:00' },
]

it.each([
  [
    'messages',
    { text: JSON.stringify({ data: messages }) },
    ['Message two', '2023-11-15', 'Message one', '2023-11-14'],
    0,
  ],
  ['a refusal', { text: '{"code":500,"message":"No"}' }, [], 0],
  ['a failure', { status: 500 }, ['Try again'], 1],
])('shows %s', async (_, answer, texts, toasts) => {
  // Set before the page opens, since that is when it loads.
  app().exchange.faults.refuse('kefu', answer)
  const page = await open(Notification, 'notificationPage')
  expect(screen.queryAllByText(/^(Message|2023|Try again)/).map(({ props }) => props.children)).toEqual(texts)
  expect(page.toasts()).toHaveLength(toasts)
})
