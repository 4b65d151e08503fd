const widestPhone = 500

/**
 * On a wide window the app runs in a frame of a phone's size. The frame is a window of its own, so everything
 * that measures the window measures the phone.
 */
export function showPhoneFrame(): boolean {
  if (window.self !== window.top || window.innerWidth <= widestPhone) return false
  const frame = document.createElement('iframe')
  frame.src = window.location.href
  frame.title = 'Yavro'
  frame.allow = 'clipboard-read; clipboard-write; camera'
  frame.style.cssText =
    'width:390px;height:min(844px,calc(100vh - 32px));border:1px solid #2b2f36;border-radius:32px;background:#000'
  document.body.style.cssText = 'margin:0;height:100vh;display:grid;place-items:center;background:#15171a'
  document.body.replaceChildren(frame)
  return true
}
