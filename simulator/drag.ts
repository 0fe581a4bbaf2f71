/** From this distance on a press is a drag. */
const SLACK = 8;

function scrollable(from: EventTarget | null, axis: 'X' | 'Y'): HTMLElement | undefined {
  for (let view = from as HTMLElement | null; view; view = view.parentElement) {
    const room = axis === 'X' ? view.scrollWidth - view.clientWidth : view.scrollHeight - view.clientHeight;
    if (room > 0 && /auto|scroll/.test(getComputedStyle(view)[`overflow${axis}`])) return view;
  }
  return undefined;
}

/** A mouse moves what scrolls as a finger does. */
export function dragWithMouse() {
  addEventListener('dragstart', event => event.preventDefault());
  addEventListener('pointerdown', down => {
    if (down.pointerType !== 'mouse' || (down.target as HTMLElement).matches('input, textarea')) return;
    const drag = new AbortController();
    const { signal } = drag;
    let [x, y] = [down.clientX, down.clientY];
    let view: HTMLElement | undefined;

    function move({ clientX, clientY }: PointerEvent) {
      const [left, top] = [x - clientX, y - clientY];
      if (!view) {
        if (Math.hypot(left, top) < SLACK) return;
        view = scrollable(down.target, Math.abs(left) > Math.abs(top) ? 'X' : 'Y');
        if (!view) return drag.abort();
        // Pages would snap back at each small step.
        view.style.scrollSnapType = 'none';
      }
      [x, y] = [clientX, clientY];
      view.scrollBy(left, top);
      // By this the web's lists know that it is the user who scrolls.
      view.dispatchEvent(new WheelEvent('wheel', { bubbles: true }));
    }
    function end() {
      drag.abort();
      if (!view) return;
      view.style.scrollSnapType = '';
      // The end of a drag presses nothing.
      const press = new AbortController();
      addEventListener('click', event => event.stopPropagation(), { capture: true, signal: press.signal });
      setTimeout(() => press.abort());
    }
    addEventListener('selectstart', event => event.preventDefault(), { signal });
    addEventListener('pointermove', move, { signal });
    addEventListener('pointerup', end, { signal });
    addEventListener('pointercancel', end, { signal });
  });
}
