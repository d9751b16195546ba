import { serverBaseUrl } from '../../app/server'
import { openPage } from '../../app/stack'
import { showToast } from '../../app/toast'
import { RecordCard } from '../../forms/lists/RecordCard'
import { statusTabs } from '../../forms/lists/statusTabs'
import { formatDateTimeMinutes } from '../../ui/dates'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { perhapsChanged } from '../../ui/lists/PagedList'
import { RowPageButton } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { type StatusTable, statusTags } from '../../ui/TagChip'
import { periodOf } from '../../ui/texts'
import { WebPage } from '../../ui/web/WebPage'
import { Questionnaire } from './questionnaires'

export const QuestionnaireInboxPage = () => <InboxPage type="1" mediumOf={({ contentType }) => contentType} />

/** The committees ask nothing that needs a computer. */
export const CommitteeQuestionnaireInboxPage = () => <InboxPage type="2" mediumOf={() => phone} />

const [phone, computer] = ['1', '2']

interface InboxPageProps {
  /** Who asks. */
  type: string
  /** Where a questionnaire can be filled in. */
  mediumOf: (questionnaire: Questionnaire) => string | null | undefined
}

/** What the member is asked. The server has a page for each questionnaire, to read it and to fill it in. */
function InboxPage({ type, mediumOf }: InboxPageProps) {
  const list = usePagedList({
    path: '/admin/questionnaire/inbox/page',
    fixed: { type },
    record: Questionnaire,
    query: { status: '' },
  })
  const preview = (questionnaire: Questionnaire) => {
    const medium = mediumOf(questionnaire)
    if (medium === phone) return openPage(<QuestionnairePage questionnaire={questionnaire} path="look" />)
    if (medium === computer) showToast('请前往电脑端查看！')
  }
  const canBeFilledIn = (questionnaire: Questionnaire) =>
    questionnaire.status === '2' && questionnaire.user?.answerStatus !== 1 && mediumOf(questionnaire) === phone
  return (
    <ListPageScaffold
      title="调查问卷"
      list={list}
      searchKey="title"
      tabs={statusTabs(statuses, [2, 3])}
      onOpen={preview}
    >
      {questionnaire => (
        <RecordCard
          item={questionnaire}
          lines={lines}
          tag={statusTag(questionnaire.status) ?? statusTag(3)}
          corner={canBeFilledIn(questionnaire) && <FillInButton questionnaire={questionnaire} />}
        />
      )}
    </ListPageScaffold>
  )
}

/** The page doesn't tell whether it was sent, so the list asks. */
function FillInButton({ questionnaire }: { questionnaire: Questionnaire }) {
  const fillIn = async () => {
    await openPage(<QuestionnairePage questionnaire={questionnaire} path="exec" />)
    return perhapsChanged
  }
  return <RowPageButton onPress={fillIn}>填写</RowPageButton>
}

const QuestionnairePage = ({ questionnaire, path }: { questionnaire: Questionnaire; path: 'look' | 'exec' }) => (
  <WebPage
    title={questionnaire.title ?? ''}
    url={`${serverBaseUrl}/admin/questionnaire/${path}?id=${questionnaire.id}`}
  />
)

const lines = {
  调查时间: periodOf,
  发布时间: ({ publishTime }: Questionnaire) => formatDateTimeMinutes(publishTime),
  调查人: ({ crUser }: Questionnaire) => crUser,
}

const statuses: StatusTable = { 1: ['未开始', 'green'], 2: ['正在调查', 'green'], 3: ['已结束', 'black'] }
const statusTag = statusTags(statuses)
