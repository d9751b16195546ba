/*
 * Puts the fields for people, departments and types into one form, fed with lists that are loaded
 * as sources. Section hands the lists to the fields as props and keeps the chosen values in the
 * form, under the name of each FormField. Fields with the same name share one value: what is
 * picked in the first field for depts also reaches the list below it, which gets the value but no
 * way to change it.
 */
import { useSource } from '../../app/useLoaded'
import { depts, entrepreneurs, people, quickGroups } from '../../forms/serverLists'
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
import { TypeSelectField } from '../../ui/fields/TypeSelectField'
import { requireNonEmpty } from '../../ui/fields/validation'
import { Page } from '../../ui/Page'
import type { ChosenDept, ChosenUser } from '../../ui/pickers/choices'
import { activityTypes, type TypeChoice } from '../../ui/pickers/types'
import { QuickModuleField } from '../../ui/quickGroups/QuickModuleField'

export const title = '人员、部门与类型'

/**
 * Becomes twelve users with ids counted from one: place 0 gives u1, place 11 gives u12.
 */
const invited = '林晓雯 陈志远 周敏 沈清越 曾清越 蒋明轩 魏雨桐 张超 周书涵 何浩然 宋桂英 彭军'.split(' ')
/**
 * An option is an object with a name alone, and the value of the field is a list of such objects,
 * not of strings.
 */
const attendance = ['参加', '需要用餐', '需要住宿', '自行前往'].map(name => ({ name }))

export function Section() {
  const tree = useSource(people)
  const deptTree = useSource(depts)
  const groups = useSource(quickGroups('common'))
  const members = useSource(entrepreneurs)
  const types = useSource(activityTypes)
  // The values differ in shape and are unknown here, so each FormField states the type of its own.
  // The names winner, attendance and type are left out and start without a value, while fixedType
  // starts with a code and an empty list of types.
  const form = useForm<Record<string, unknown>>({
    users: [{ userId: 'gone', username: '已退休的人' }],
    quick: invited.map((username, place) => ({ userId: `u${place + 1}`, username })),
    depts: [{ deptId: 'd-YT01', dept: { deptName: '鹤洲支部' } }],
    members: [{ id: 'u2', realname: '陈志远' }],
    fixedType: { type: 'SHFW', types: [] },
  })
  return (
    <Page title={title}>
      <Form form={form}>
        <FormField<ChosenUser[]> name="users">
          {field => <UserListField label="接收人员" required tree={tree} {...field} />}
        </FormField>
        <FormField<ChosenDept[]> name="depts">
          {field => <DepartmentPickerField label="接收部门" tree={deptTree} {...field} />}
        </FormField>
        <FormField<ChosenDept[]> name="depts">
          {({ value }) => <DepartmentListField label="已接收部门" tree={deptTree} value={value} />}
        </FormField>
        <FormField<ChosenUser[]> name="quick">
          {field => <QuickModuleField label="参会人员" tree={tree} groups={groups} {...field} />}
        </FormField>
        <FormField<QzUser[]> name="members" validate={requireNonEmpty}>
          {field => <MemberPickerField label="企业成员" required people={members} {...field} />}
        </FormField>
        <FormField<Partial<QzUser>> name="winner">{field => <AwardMembersField tree={tree} {...field} />}</FormField>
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
    </Page>
  )
}
