import { showToast } from '../../app/toast'
import { SaveButton, SmallThemeButton, ThemeButton, UploadButton } from '../../ui/buttons'
import { showAlertDialog, showConfirmDialog } from '../../ui/dialogs'
import { Page } from '../../ui/Page'

export const title = '按钮与对话框'

export function Section() {
  const ask = async () => showToast((await showConfirmDialog('确定要删除吗？')) ? '确定' : '取消')
  return (
    <Page title={title} actions={<SaveButton onPress={() => showToast('保存', { type: 'success' })} />}>
      <p>
        <ThemeButton onPress={ask}>审核</ThemeButton>{' '}
        <ThemeButton type="outline" onPress={() => showAlertDialog('上传失败')}>
          查看
        </ThemeButton>{' '}
        <ThemeButton disabled onPress={ask}>
          不可用的按钮
        </ThemeButton>
      </p>
      <p>
        <SmallThemeButton type="outline" onPress={() => showToast('错误', { type: 'error' })}>
          返回
        </SmallThemeButton>{' '}
        <SmallThemeButton color="#ed3836" onPress={() => showToast('说明', { type: 'info' })}>
          删除
        </SmallThemeButton>{' '}
        <UploadButton onPress={() => showToast('较长的提示', { long: true })} />
      </p>
    </Page>
  )
}
