/**
 * Simplified Chinese labels for previous, expected and announced values, plus a date picker.
 */
export const calendar = {
  previousValue: '前值',
  expected: '预期',
  announced: '公布',
  datetimePicker: {
    title: '选择日期',
    confirmText: '确认',
    cancelText: '取消',
  },
}
