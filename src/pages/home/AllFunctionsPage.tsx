import { useState } from 'react'
import { openRoute, openScreen } from '../../app/screens'
import { useSource } from '../../app/useLoaded'
import { MenuItemGrid, MenuSection } from '../../ui/MenuSection'
import { WhenLoaded } from '../../ui/WhenLoaded'
import styles from './AllFunctionsPage.module.css'
import { MainTitle } from './MainTitle'
import { menuIconGlyphs } from './menuIcons'

/** A group of the server's menu, a section in it, or a function. */
interface MenuNode {
  id: string
  code: string | null
  title: string | null
  /** Opens a screen of the app; others belong to the office's computers. */
  app: boolean
  appIcon: string | null
  appUrl: string | null
  url: string | null
  subs?: MenuNode[] | null
}

/** Every function that the server grants the member. */
export function AllFunctionsPage() {
  const menu = useSource({ path: '/admin/sysMenu/list', read: withoutHome })
  return (
    <main className={styles.page}>
      <MainTitle>全部功能</MainTitle>
      <WhenLoaded of={menu} waiting={<Waiting />}>
        {groups => <Menu groups={groups} />}
      </WhenLoaded>
    </main>
  )
}

function Menu({ groups }: { groups: MenuNode[] }) {
  const [selectedId, setSelectedId] = useState<string>()
  const selected = groups.find(({ id }) => id === selectedId) ?? groups[0]

  function select({ id, title, url }: MenuNode) {
    if (url?.startsWith('http')) openScreen('WebPage', { title: title ?? '', url })
    else setSelectedId(id)
  }
  return (
    <div className={styles.columns}>
      <nav className={styles.groups}>
        {groups.filter(isListed).map(group => (
          <button key={group.id} type="button" aria-current={group === selected} onClick={() => select(group)}>
            {group.title}
          </button>
        ))}
      </nav>
      <div key={selected?.id} className={styles.sections}>
        {selected?.subs?.map(entry => (
          <Entry key={entry.id} entry={entry} />
        ))}
      </div>
    </div>
  )
}

/** The shape of what is coming, for when it takes its time. */
const Waiting = () => (
  <div className={styles.columns} aria-hidden="true">
    <div className={styles.groups} />
    <div className={`${styles.sections} ${styles.waiting}`}>
      <i />
      <i />
      <i />
    </div>
  </div>
)

/** A section with its functions, or a function that stands alone. */
function Entry({ entry }: { entry: MenuNode }) {
  const functions = functionsOf(entry)
  if (functions.length === 0) return null
  return (
    <MenuSection title={functions[0] === entry ? undefined : entry.title}>
      {functions.map(({ id, title, appIcon, appUrl }) => (
        <MenuItemGrid
          key={id}
          name={title ?? ''}
          icon={menuIconGlyphs[appIcon ?? '']}
          onTap={() => openRoute(appUrl ?? '')}
        />
      ))}
    </MenuSection>
  )
}

const withoutHome = (groups: MenuNode[]) => groups.filter(({ code }) => code !== '首页')

const isApp = ({ app }: MenuNode) => app === true
const functionsOf = (entry: MenuNode) => (entry.subs?.length ? entry.subs : [entry]).filter(isApp)
const isListed = (group: MenuNode) => isApp(group) || group.subs?.some(entry => functionsOf(entry).length > 0)
