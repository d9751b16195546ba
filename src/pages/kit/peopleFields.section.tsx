import { useCallback, useEffect, useMemo, useState } from 'react'
import { useReply } from '../../app/loaded'
import { apiGet } from '../../app/requests'
import type { QzUser } from '../../records/members'
import { AwardMembersField } from '../../ui/fields/AwardMembersField'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { MultiSelectField } from '../../ui/fields/MultiSelectField'
import {
  DepartmentListField,
  DepartmentPickerField,
  MemberPickerField,
  UserListField,
} from '../../ui/fields/peopleFields'
import { QuickModuleField } from '../../ui/fields/QuickModuleField'
import { TypeSelectField } from '../../ui/fields/TypeSelectField'
import { Page } from '../../ui/Page'
import type { ChosenDept, ChosenUser } from '../../ui/pickers/choices'
import { deptTree, type FrameworkNode, peopleTree, type QuickGroup } from '../../ui/pickers/organisation'
import type { TypeChoice, TypeNode } from '../../ui/pickers/types'

export const title = '人员、部门与类型'

export function Section() {
  const framework = useReply<FrameworkNode[]>('/admin/sa/organizeFramework/list')
  const organisations = useReply<FrameworkNode[]>('/admin/qz/organize/select4User')
  const members = useReply<QzUser[]>('/admin/qz/user/list?deptCode=QYJLYH&black=false&enable=true')
  const types = useReply<TypeNode[]>('/admin/sysCategory/type/findTreeData?categoryKey=SOCIETY_ACTIVITY_TYPE')
  const loaded = framework && organisations && members && types
  return <Page title={title}>{loaded && <Fields {...{ framework, organisations, members, types }} />}</Page>
}

interface FieldsProps {
  framework: FrameworkNode[]
  organisations: FrameworkNode[]
  members: QzUser[]
  types: TypeNode[]
}

const attendance = ['参加', '需要用餐', '需要住宿', '自行前往'].map(name => ({ name }))

function Fields({ framework, organisations, members, types }: FieldsProps) {
  const people = useMemo(() => peopleTree(framework), [framework])
  const depts = useMemo(() => deptTree(organisations), [organisations])
  const { groups, loadGroups } = useGroups()
  const form = useForm<Record<string, unknown>>({
    users: [{ userId: 'gone', username: '已退休的人' }],
    quick: framework
      .filter(({ organizeType }) => organizeType === 6)
      .slice(0, 12)
      .map(({ referId, organizeName }) => ({ userId: referId, username: organizeName })),
    depts: [{ deptId: 'd-HZ01', dept: { deptName: '西湖支部' } }],
    members: members.slice(0, 2),
    fixedType: { type: 'SHFW', types: [] },
  })
  return (
    <Form form={form}>
      <FormField<ChosenUser[]> name="users">
        {field => <UserListField label="接收人员" required tree={people} {...field} />}
      </FormField>
      <FormField<ChosenDept[]> name="depts">
        {field => <DepartmentPickerField label="接收部门" tree={depts} {...field} />}
      </FormField>
      <FormField<ChosenDept[]> name="depts">
        {({ value }) => <DepartmentListField label="已接收部门" tree={depts} value={value} />}
      </FormField>
      <FormField<ChosenUser[]> name="quick">
        {field => <QuickModuleField label="参会人员" tree={people} groups={groups} onManaged={loadGroups} {...field} />}
      </FormField>
      <FormField<QzUser[]> name="members" validate={chosen => (chosen?.length ? undefined : '不能为空')}>
        {field => <MemberPickerField label="企业成员" required people={members} {...field} />}
      </FormField>
      <FormField<Partial<QzUser>> name="winner">{field => <AwardMembersField tree={people} {...field} />}</FormField>
      <FormField<{ name: string }[]> name="attendance">
        {field => <MultiSelectField label="参会安排" options={attendance} {...field} />}
      </FormField>
      <FormField<TypeChoice> name="type">
        {field => <TypeSelectField label="活动类型" required types={types} {...field} />}
      </FormField>
      <FormField<TypeChoice> name="fixedType">
        {field => <TypeSelectField label="服务类型" types={types} fixed {...field} />}
      </FormField>
    </Form>
  )
}

function useGroups() {
  const [groups, setGroups] = useState<QuickGroup[]>([])
  const loadGroups = useCallback(async () => {
    const reply = await apiGet('/admin/quick/user/group/list?type=common')
    setGroups(reply.json())
  }, [])
  useEffect(() => void loadGroups(), [loadGroups])
  return { groups, loadGroups }
}
