/** Tells the newest of several runs that overlap: `const isNewest = turns.next()`, and ask it after each wait. */
export class Turns {
  private turn = 0;

  next() {
    this.turn += 1;
    return this.current();
  }

  /** Joins the newest run without starting one. */
  current() {
    const { turn } = this;
    return () => turn === this.turn;
  }
}
