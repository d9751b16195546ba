import { useEffect } from 'react'
import { apiPost } from '../../app/requests'
import { saveSetting } from '../../app/settings'
import { showToast } from '../../app/toast'
import { platform } from '../../platform/platform'

const readingTime = 15_000

/** Whoever stays with an article earns points for it, once on a phone. */
export function useReadingPoints(articleId: string | undefined) {
  useEffect(() => {
    if (!articleId) return
    const leaving = new AbortController()
    rewardReading(articleId, leaving.signal)
    return () => leaving.abort()
  }, [articleId])
}

async function rewardReading(articleId: string, leaving: AbortSignal) {
  while (await staysLongEnough(leaving)) {
    if ((await rewardedArticles()).includes(articleId)) return
    if (!(await claimPoints(articleId))) continue
    showToast('已获取积分')
    return saveSetting('existingIds', [...(await rewardedArticles()), articleId].join())
  }
}

/** False when the article was left before. */
const staysLongEnough = (leaving: AbortSignal) =>
  new Promise<boolean>(resolve => {
    if (leaving.aborted) return resolve(false)
    const timer = setTimeout(() => resolve(true), readingTime)
    leaving.addEventListener('abort', () => {
      clearTimeout(timer)
      resolve(false)
    })
  })

const claimPoints = (articleId: string) =>
  apiPost(`/admin/shop/point/claim?ruleCode=ReadPassage&referId=${articleId}`, {}, { repeatable: true }).then(
    () => true,
    () => false,
  )

/** They belong to the phone, whoever is signed in. */
async function rewardedArticles(): Promise<string[]> {
  const ids = await platform.settings.read('existingIds')
  return typeof ids === 'string' && ids ? ids.split(',') : []
}
