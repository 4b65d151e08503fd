const acts = /^(POST|DELETE) (?!.*(isLogin|harge|tradeList|index\.htm))/

/** Whether a request, such as "POST /api/order/open", is one that a press of the user sends. Nobody may repeat it. */
export const isAct = (path: string) => acts.test(path)
