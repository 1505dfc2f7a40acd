import { answerOf, callByName, read } from '@/frame/server'

/** 0: an application awaits its result; 1: one has succeeded; anything else: the reader may apply. */
export const fetchCityOfficerStatus = () =>
  answerOf(callByName('fetchCityOfficerStatus'), status => read.number(status, -1))

export const applyForRole = (call: string, application: read.Raw) => answerOf(callByName(call, application), () => {})
