import { readAuthor } from '@/content/author'
import { CertifyType } from '@/content/certification-marks'
import { goTo } from '@/frame/page'
import { getUserInfo } from '@/frame/session'

export const noCreator = -1

/** The level of the reader's creator certification, whatever its status. */
export const readerLevel = () =>
  readAuthor(getUserInfo()).certifyList.find(({ type }) => type === CertifyType.creator)?.level ?? noCreator

export const applyAsCreator = () => goTo('/zorbel-certification?pageType=creator')
