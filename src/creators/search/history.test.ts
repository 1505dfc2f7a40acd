/*
 * Checks the search history through the real local storage: order, length, separation by reader
 * and unreadable contents.
 */
import { beforeEach, expect, test } from 'vitest'
import { startPagesOfReader, storeSession } from '@/frame/session'
import { useSearchHistory } from './history'

// The histories outlive a test, so each one has to start with empty storage.
beforeEach(() => localStorage.clear())

test('the history keeps the ten newest queries, each once', () => {
  const { record } = useSearchHistory('historySearch')
  for (const query of [...'abcdefghijk', 'c']) record(query)
  // Of a to k, the eleventh pushes out a. The second c then moves to the front instead of
  // appearing twice.
  expect(useSearchHistory('historySearch').queries.value.join('')).toBe('ckjihgfedb')
  expect(useSearchHistory('').queries.value).toEqual([])
})

test('a look at the page by another reader leaves the history to the first', () => {
  function openAs(uid: number) {
    storeSession({ uid, token: `token-of-${uid}` })
    startPagesOfReader()
    return useSearchHistory('historySearch')
  }
  openAs(1).record('北野')
  // The array is evaluated in order: reader 2 opens the page before reader 1 returns.
  expect([openAs(2).queries.value, openAs(1).queries.value]).toEqual([[], ['北野']])
})

test.each(['{broken', 'null', '{"1":null}'])('the stored text %s reads as no history', stored => {
  localStorage.setItem('historySearch', stored)
  expect(useSearchHistory('historySearch').queries.value).toEqual([])
})
