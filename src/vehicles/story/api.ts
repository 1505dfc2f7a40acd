/*
 * Asks the server for a model's story by id and has `readStory` shape the payload.
 */
import { answerOf, callByName, read } from '@/frame/server'
import { readStory } from './model-story'

export const fetchModelStory = (modelId: string) =>
  answerOf(callByName('fetchModelStory', { modelId }), payload => read.ifFilled(payload, readStory))
