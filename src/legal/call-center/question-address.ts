/*
 * Builds the address of a question's page from its id alone.
 */
import { withQuery } from '@/frame/address'
import type { HelpQuestion } from './api'

export const questionAddress = ({ id }: Pick<HelpQuestion, 'id'>) => withQuery('/call-center/question-details', { id })
