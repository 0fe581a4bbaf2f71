/** One-shot timers that end with their owner. A keyed timer replaces the one before it. */
export class Timers {
  private readonly unkeyed = new Set<ReturnType<typeof setTimeout>>();
  private readonly keyed = new Map<string, ReturnType<typeof setTimeout>>();

  setTimeout(callback: () => void, delay: number, { key }: { key?: string } = {}) {
    const timer = setTimeout(() => {
      this.unkeyed.delete(timer);
      callback();
    }, delay);
    if (key === undefined) {
      this.unkeyed.add(timer);
    } else {
      this.clearTimeout(key);
      this.keyed.set(key, timer);
    }
  }

  clearTimeout(key: string) {
    clearTimeout(this.keyed.get(key));
  }

  /** Whether a timer has been set under the key since `clearAll`, fired or not. */
  hasTimeout(key: string) {
    return this.keyed.has(key);
  }

  clearAll() {
    for (const timer of [...this.unkeyed, ...this.keyed.values()]) clearTimeout(timer);
    this.unkeyed.clear();
    this.keyed.clear();
  }
}
