import { beforeEach, expect, test } from 'vitest'
import { useSearchHistory } from './history'

beforeEach(() => localStorage.clear())

test('the history keeps the ten newest queries, each once', () => {
  const { record } = useSearchHistory('historySearch')
  for (const query of [...'abcdefghijk', 'c']) record(query)
  expect(useSearchHistory('historySearch').queries.value.join('')).toBe('ckjihgfedb')
  expect(useSearchHistory('').queries.value).toEqual([])
})

test.each(['{broken', 'null', '{"1":null}'])('the stored text %s reads as no history', stored => {
  localStorage.setItem('historySearch', stored)
  expect(useSearchHistory('historySearch').queries.value).toEqual([])
})
