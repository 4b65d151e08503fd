/*
 * Builds the pages of an identity check as HTML strings inside the common frame. The form and the
 * review page carry the ticket in the query of their form action, so it arrives with the posted
 * fields. Nothing is stored here; the result is passed in as a boolean for the last page.
 */
import { frame } from './providerPages'

const title = 'Identity verification (stand-in)'

/** Simulates the site where users submit their identity documents. */
export const identityFormPage = (ticket: string) =>
  frame(
    title,
    `<form method="post" action="/dev/kyc?ticket=${ticket}">
  <label>Full name<input name="name" value="Ana Lima" required></label>
  <label>National identification number<input name="identityNumber" value="52998224725" maxlength="20" required></label>
  <button>Submit</button>
</form>`,
  )

/** Lets the tester act as the reviewer. */
export const identityReviewPage = (ticket: string) =>
  frame(
    title,
    `<p>Your documents are under review. You can go back to the app.</p>
<form method="post" action="/dev/kyc/review?ticket=${ticket}">
  <p>As the reviewer:</p>
  <button name="verdict" value="approved">Approve</button><button name="verdict" value="rejected">Reject</button>
</form>`,
  )

export const identityVerdictPage = (isApproved: boolean) =>
  frame(title, `<p>Your documents have been ${isApproved ? 'approved' : 'rejected'}.</p>`)
