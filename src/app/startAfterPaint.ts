type Stop = () => void;

/** Starts work once the screen that was just drawn is to be seen. */
export function startAfterPaint(start: () => Stop): Stop {
  let stop: Stop;
  const frame = requestAnimationFrame(() => {
    const timer = setTimeout(() => {
      stop = start();
    });
    stop = () => clearTimeout(timer);
  });
  stop = () => cancelAnimationFrame(frame);
  return () => stop();
}
