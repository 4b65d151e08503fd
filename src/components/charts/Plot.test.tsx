/*
 * Draws a real chart and checks that a new callback alone doesn't rebuild it, and which category
 * is reported for a pointer position.
 */
import { render, screen } from '@testing-library/react-native'
import { Path } from 'react-native-svg'
import { passes } from '@/testing/soon'
import type { EchartOptions } from './EchartOptions'
import { Plot } from './Plot'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockCharts: { getZr(): { trigger(name: string, event: object): void } }[] = []
jest.mock('echarts/core', () => {
  const core = jest.requireActual('echarts/core')
  // `push` returns the new length, so minus 1 gives the chart just added.
  return { ...core, init: (...given: unknown[]) => mockCharts[mockCharts.push(core.init(...given)) - 1] }
})

const options: EchartOptions = {
  animation: false,
  grid: { left: 50, right: 50, outerBoundsMode: 'none' },
  xAxis: { type: 'category', data: ['Mon', 'Tue', 'Wed'] },
  yAxis: {},
  series: [{ type: 'bar', data: [1, 2, 3] }],
}

it('draws once for the same options, and tells the category under the finger', async () => {
  const onCategory = jest.fn()
  render(<Plot options={options} width={400} height={300} onCategory={onCategory} />)
  await passes(() => expect(screen.UNSAFE_queryAllByType(Path)).not.toHaveLength(0))
  screen.rerender(<Plot options={options} width={400} height={300} onCategory={() => {}} />)
  expect(mockCharts).toHaveLength(1)

  // The plot runs from 50 to 350, 100 for each category: 100 falls in Mon, 300 in Wed, and 10 and
  // 390 lie outside.
  for (const offsetX of [10, 100, 300, 390])
    mockCharts[0]!.getZr().trigger('mousemove', { offsetX, offsetY: 5 })
  expect(onCategory.mock.calls.flat()).toEqual([undefined, 'Mon', 'Wed', undefined])
})
