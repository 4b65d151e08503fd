/** The sizes of the design, in layout units. */
export const guide = {
  text: { xl: 20, lg: 16, md: 14, sm: 12 },
  fontSize: { XL: 20, L: 16, M: 14, S: 12, XS10: 10, XS: 9, Regular: 12 },
  space: {
    mainTitle: 48,
    subTitle: 38,
    orderBookItem: 30,
    binaryPosStatusMarginTop: 24,
    binaryPosStatusMarginBottom: 18,
    binaryPositemMarginTop: 14,
    coinGlassInfoTextMarginTop: 14,
    coinGlassHeaderExchangeTextMarginTop: 48,
    infoFeesTitleMarginTop: 45,
    infoItemMarginTop: 14,
    verificationSheetInput: 42,
    withdrawItem: 69,
    withdrawItemDescMarginTop: 3,
    flatButton: 42,
  },
}
