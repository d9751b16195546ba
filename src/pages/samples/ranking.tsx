import styles from './ranking.module.css'

interface RankedMember {
  rank: number
  name: string
  role: string
  points: number
}

const names = ['沈嘉禾', '陆明远', '顾清越', '许文博', '蒋雅琴', '方承志', '叶婉清', '程一鸣', '魏书涵', '吕立新']
const points = [2390, 2380, 2290, 2177, 2100, 2098, 2090, 1980, 1806, 1723]

export const ranking: RankedMember[] = names.map((name, place) => ({
  rank: place + 1,
  name,
  role: place === 2 ? '主委' : 'Drux员',
  points: points[place] as number,
}))

/** The first three have a medal. */
export const RankingRow = ({ rank, name, role, points }: RankedMember) => (
  <span className={styles.row}>
    <span className={styles.rank}>
      {rank > 3 ? rank : <img src={`/assets/img/integral-rank0${rank}.png`} alt={`${rank}`} />}
    </span>
    <img className={styles.photo} src="/assets/img/avatar.jpg" alt="" />
    <b className={styles.name}>
      {name}
      <span> ({role})</span>
    </b>
    <b className={styles.points}>{points}</b>
  </span>
)
