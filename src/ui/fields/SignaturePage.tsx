import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { classNames } from '../../app/classNames'
import { apiPost } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { platform } from '../../platform/platform'
import { SmallThemeButton } from '../buttons'
import { Page } from '../Page'
import { useUnsavedState } from '../unsaved'
import styles from './SignaturePage.module.css'
import { Strokes } from './strokes'

const inks = { 黑色: '#000000', 红色: '#bd1a2d', 蓝色: '#2f72b6' }
const pictureSize = { width: 512, height: 256 }

/** A page to sign on with a finger. Answers with the path of the stored picture. */
export function SignaturePage({ title, hint = '请在此区域内填写' }: { title: string; hint?: string }) {
  const { close } = useLayer<string>()
  const [landscape, setLandscape] = useState(false)
  const isLying = useLyingPhone()
  const [ink, setInk] = useState(inks.黑色)
  const [preview, setPreview] = useState<string>()
  const [isEmpty, setEmpty] = useUnsavedState(true)
  const [canvas, strokes] = useStrokes(setEmpty)
  useEffect(() => () => platform.allowOrientations('portrait'), [])

  const turn = () => {
    setLandscape(!landscape)
    platform.allowOrientations(landscape ? 'any' : 'landscape')
  }
  const takeInk = (color: string) => {
    setInk(color)
    setPreview(undefined)
    if (strokes.current) strokes.current.color = color
  }
  const clear = () => {
    strokes.current?.clear()
    setEmpty(true)
    setPreview(undefined)
  }
  const draw = () => {
    const picture = strokes.current?.toPng(pictureSize)
    setPreview(picture)
    return picture
  }
  const save = async () => {
    const img = draw()
    if (img) close((await apiPost('/admin/file/base64', { img }, { repeatable: true })).text)
  }

  const switcher = (
    <button type="button" className={styles.turn} onClick={turn}>
      {landscape ? '切换到竖屏' : '切换到横屏'}
    </button>
  )
  return (
    <div className={classNames(styles.page, (landscape || isLying) && styles.landscape)}>
      <Page title={title} actions={switcher}>
        <div className={styles.desk}>
          <div className={styles.paper}>
            {isEmpty && <p className={styles.hint}>{hint}</p>}
            <canvas ref={canvas} aria-label={hint} />
          </div>
          <InkChoice ink={ink} onChange={takeInk} />
          <div className={styles.preview}>
            {preview ? <img src={preview} alt="预览" /> : '手写后，点击预览查看效果！'}
          </div>
          <div className={styles.buttons}>
            <SmallThemeButton type="outline" disabled={isEmpty} onPress={clear}>
              清空
            </SmallThemeButton>
            <SmallThemeButton disabled={isEmpty} onPress={draw}>
              预览
            </SmallThemeButton>
            <SmallThemeButton disabled={isEmpty} onPress={save}>
              保存
            </SmallThemeButton>
          </div>
        </div>
      </Page>
    </div>
  )
}

function InkChoice({ ink, onChange }: { ink: string; onChange: (ink: string) => void }) {
  return (
    <div className={styles.inks}>
      <span>画笔颜色：</span>
      {Object.entries(inks).map(([name, color]) => (
        <button
          key={name}
          type="button"
          aria-label={name}
          aria-pressed={color === ink}
          style={{ color }}
          onClick={() => onChange(color)}
        />
      ))}
    </div>
  )
}

function useStrokes(onChange: (isEmpty: boolean) => void) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const strokes = useRef<Strokes>()
  useEffect(() => {
    const written = new Strokes(canvas.current as HTMLCanvasElement, onChange)
    strokes.current = written
    return () => written.release()
  }, [onChange])
  return [canvas, strokes] as const
}

const lyingPhone = matchMedia('(orientation: landscape) and (pointer: coarse)')

/** Who turns the phone to sign gets the wide page without asking for it. */
function useLyingPhone(): boolean {
  const listen = (listener: () => void) => {
    lyingPhone.addEventListener('change', listener)
    return () => lyingPhone.removeEventListener('change', listener)
  }
  return useSyncExternalStore(listen, () => lyingPhone.matches)
}
