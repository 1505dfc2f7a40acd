import { handOver } from '@/frame/page'
import { read } from '@/frame/server'
import { getUserInfo, ownLocal } from '@/frame/session'

const editedContact = handOver('editInformation', read.record, ownLocal)

/** Who buys a coupon: what the reader has edited, else the account's name and number. */
export function buyerContact() {
  const edited = editedContact.peek()
  const { username, mobile } = getUserInfo()
  return { userName: read.text(edited?.userName || username), mobile: read.text(edited?.mobile || mobile) }
}
