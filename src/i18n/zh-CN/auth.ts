export const auth = {
  newPicture: '换一张图片',
  digit: '第 {{place}} 位数字',
}
