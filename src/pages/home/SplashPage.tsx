import { useEffect, useState } from 'react'
import styles from './SplashPage.module.css'

/** Greets the member on the very first start, for three seconds or until the button is tapped. */
export function SplashPage({ onLeave }: { onLeave: () => void }) {
  const [countdown, setCountdown] = useState(3)
  useEffect(() => {
    const timer = setTimeout(() => (countdown > 1 ? setCountdown(countdown - 1) : onLeave()), 1000)
    return () => clearTimeout(timer)
  }, [countdown, onLeave])
  return (
    <div className={styles.splash}>
      <button type="button" className={styles.skip} onClick={onLeave}>
        {countdown} 跳过
      </button>
    </div>
  )
}
