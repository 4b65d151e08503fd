import { ImageVerify } from './ImageVerify'
import { ServiceCaptchaWindow } from './ServiceCaptchaWindow'

/** Both captchas, over whatever asks for one. */
export const Captchas = () => (
  <>
    <ImageVerify />
    <ServiceCaptchaWindow />
  </>
)
