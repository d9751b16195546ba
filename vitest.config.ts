import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    include: ['{src,server}/**/*.test.ts'],
    env: { TZ: 'Asia/Shanghai' },
    testTimeout: 20_000, // some ask the whole development server, which takes its time on a busy machine
  },
})
