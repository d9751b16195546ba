import { useState } from 'react'
import { apiDelete } from '../../app/requests'
import { announced } from '../../app/screens'
import { useUnseenChanges } from '../../app/unseenChanges'
import { ThemeButton } from '../buttons'
import { confirmAndSend, showBottomSheet } from '../dialogs'
import type { QuickGroup } from '../pickers/organisation'
import type { SelectionNode } from '../pickers/selectionTree'
import { differ } from '../unsaved'
import { QuickGroupEditPage } from './QuickGroupEditPage'
import styles from './QuickGroupListPage.module.css'

interface QuickGroupListPageProps {
  groups: QuickGroup[]
  reload: () => Promise<QuickGroup[]>
  /** The organisation that the groups' members come from. */
  tree: SelectionNode[]
}

/** The member's own groups, to add, change and delete. */
export function QuickGroupListPage({ groups: initial, reload, tree }: QuickGroupListPageProps) {
  const [groups, setGroups] = useState(initial)
  useUnseenChanges(() => reload().then(setGroups))

  const edit = async (group?: QuickGroup) => {
    const findArrived = async ({ title }: Partial<QuickGroup>) =>
      (await reload()).find(each => !differ(each.title, title) && !groups.some(({ id }) => id === each.id))
    const sheet = <QuickGroupEditPage group={group} tree={tree} findArrived={findArrived} />
    const saved = await showBottomSheet<QuickGroup>(sheet)
    if (!saved) return
    const isSaved = ({ id }: QuickGroup) => id === saved.id
    setGroups(current =>
      current.some(isSaved) ? current.map(each => (isSaved(each) ? saved : each)) : [...current, saved],
    )
  }
  /** A group is saved as a whole, and may have been changed on another device since the list came. */
  const change = async ({ id }: QuickGroup) => {
    const now = await announced(reload())
    if (now) setGroups(now)
    const group = now?.find(each => each.id === id)
    if (group) await edit(group)
  }
  const remove = ({ id }: QuickGroup) =>
    confirmAndSend('确定要移除该快捷模块吗？', async () => {
      await apiDelete(`/admin/quick/user/group?id=${id}`)
      setGroups(current => current.filter(each => each.id !== id))
    })
  return (
    <>
      <div className={styles.bar}>
        <h3>快捷模块</h3>
        <ThemeButton type="outline" width={100} onPress={() => edit()}>
          添加
        </ThemeButton>
      </div>
      <div className={styles.head}>
        <span>模块名称</span>
        <span>操作</span>
      </div>
      {groups.map(group => (
        <div key={group.id} className={styles.group}>
          <span className={styles.title}>{group.title}</span>
          <ThemeButton type="outline" width={100} onPress={() => change(group)}>
            编辑
          </ThemeButton>
          <ThemeButton color="var(--danger-color)" width={100} onPress={() => remove(group)}>
            删除
          </ThemeButton>
        </div>
      ))}
    </>
  )
}
