import { defineConfig } from 'vitest/config'

export default defineConfig({ test: { include: ['{src,server}/**/*.test.ts'], env: { TZ: 'Asia/Shanghai' } } })
