import { showSnackMessage, showToast } from '../../app/toast'
import { SaveButton, SmallThemeButton, ThemeButton, UploadButton } from '../../ui/buttons'
import { showAlertDialog, showConfirmDialog } from '../../ui/dialogs'
import { Page } from '../../ui/Page'
import { Entry } from './Entry'
import styles from './kit.module.css'

export const title = '按钮与对话框'

const second = () => new Promise<void>(resolve => setTimeout(resolve, 1000))

export function Section() {
  const ask = async () => showToast((await showConfirmDialog('确定要删除吗？')) ? '确定' : '取消')
  return (
    <Page title={title} actions={<SaveButton onPress={() => showToast('保存', { type: 'success' })} />}>
      <div className={styles.buttons}>
        <ThemeButton onPress={second}>审核</ThemeButton>
        <ThemeButton type="outline" onPress={second}>
          查看
        </ThemeButton>
        <ThemeButton disabled onPress={second}>
          不可用的按钮
        </ThemeButton>
        <UploadButton onPress={second} />
      </div>
      <div className={styles.buttons}>
        <SmallThemeButton type="outline" onPress={second}>
          返回
        </SmallThemeButton>
        <SmallThemeButton color="var(--danger-color)" onPress={second}>
          删除
        </SmallThemeButton>
        <SmallThemeButton disabled onPress={second}>
          保存
        </SmallThemeButton>
      </div>
      <Entry name="询问" onOpen={ask} />
      <Entry name="提示" onOpen={() => showAlertDialog('上传失败')} />
      <Entry name="说明信息" onOpen={() => showToast('说明', { type: 'info' })} />
      <Entry name="错误信息" onOpen={() => showToast('错误', { type: 'error' })} />
      <Entry name="较长的信息" onOpen={() => showToast('较长的提示', { long: true })} />
      <Entry name="底部信息" onOpen={() => showSnackMessage('上传成功')} />
    </Page>
  )
}
