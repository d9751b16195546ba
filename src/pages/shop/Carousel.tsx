import { Swiper } from 'antd-mobile/2x'
import { useInView } from '../../app/layers'
import styles from './Carousel.module.css'

interface CarouselProps {
  pictures: string[]
  /** Tells the place as "1/3" in place of dots. */
  numbered?: boolean
}

/** Fills its box with pictures that turn by themselves, as long as their page can be seen. */
export function Carousel({ pictures, numbered }: CarouselProps) {
  const inView = useInView()
  if (pictures.length === 0) return null
  return (
    <Swiper
      className={styles.carousel}
      autoplay={inView}
      autoplayInterval={3000}
      loop
      indicator={(total, current) =>
        numbered ? <Place total={total} current={current} /> : <Dots total={total} current={current} />
      }
    >
      {pictures.map((picture, place) => (
        <Swiper.Item key={place}>
          <img className={styles.picture} src={picture} alt="" draggable={false} />
        </Swiper.Item>
      ))}
    </Swiper>
  )
}

interface IndicatorProps {
  total: number
  current: number
}

const Place = ({ total, current }: IndicatorProps) => (
  <span className={styles.place}>
    {current + 1}/{total}
  </span>
)

const Dots = ({ total, current }: IndicatorProps) => (
  <span className={styles.dots}>
    {Array.from({ length: total }, (_, place) => (
      <i key={place} data-current={place === current} />
    ))}
  </span>
)
