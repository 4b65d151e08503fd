/*
 * Shows whatever the flow currently asks of the user: the link or verify sheet, the notice after
 * too many wrong codes, or help with a code that hasn't come. It holds no state of its own for
 * this. As an observer it redraws when the flow, its proof or ThirdParty changes, and its buttons
 * call back into them.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { useKeyboardSpace } from '../useKeyboardSpace'
import { CodeHelpDialog } from '../verification/CodeHelpDialog'
import { maskEmail } from '../verification/maskAddress'
import { _SELECTED_TYPE } from '../verification/VerificationCall'
import { EmailProofForm } from './EmailProofForm'
import type { SocialFlow } from './SocialFlow'
import { ThirdParty } from './ThirdParty'

/** With room for the error line. */
const heights = { link: 402, verify: 310 }

/** The sheets and dialogs of a social sign-in. Render them as siblings of the page's content. */
export const ThirdPartyLogin = observer(({ flow }: { flow: SocialFlow }) => {
  const { t } = useTranslation()
  // Added to the sheet's fixed height so that the form stays clear of the keyboard.
  const keyboardSpace = useKeyboardSpace()
  const { proof } = flow
  // The name of the sheet also selects its texts and height: "link" reads
  // `user.third.linkEmail.title` and is 402 high. As the `key` it makes a switch to "verify" mount
  // a new sheet.
  const { sheet } = proof
  return (
    <>
      {sheet && (
        <BottomSheet
          key={sheet}
          isVisible
          disabledConentPressable
          title={t(`user.third.${sheet}Email.title`)}
          style={{ height: heights[sheet] + keyboardSpace }}
          close={proof.close}
        >
          <EmailProofForm
            proof={proof}
            subTitle={t(`user.third.${sheet}Email.subTitle`)}
            onSubmit={flow.handleSubmit}
          />
        </BottomSheet>
      )}
      <MessageDialog
        isVisible={flow.dialogVisible}
        title={t('user.third.exceededTimeDialog.title')}
        content={t('user.third.exceededTimeDialog.content')}
        close={flow.handleDialogClose}
      />
      <CodeHelpDialog
        isVisible={ThirdParty.isShowEmailVerify}
        channel={_SELECTED_TYPE.EMAIL}
        account={maskEmail(proof.email)}
        onClose={() => ThirdParty.setIsShowEmailVerify(false)}
      />
    </>
  )
})
