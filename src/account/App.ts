import type { Req } from '@/core/net/Req'

export class App {
  constructor(readonly req: Req) {}

  async start(): Promise<{ status: 'ok' | 'none' | 'cache' | 'error'; message?: string }> {
    return { status: 'ok' }
  }

  setEnv(_env: string) {}
  async updateCarousel() {}
  async updateNotices() {}
}
