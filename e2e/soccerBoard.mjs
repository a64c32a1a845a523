/** Where a point of the upright frame of 360 × 620 lies on the page, and what a pull on it becomes. */
async function boardOf(page) {
  const { x, y, width, height } = await page.locator('#phone-screen').boundingBox();
  if (width < height) {
    const scale = Math.min(width / 360, (height - 139) / 594);
    return {
      place: (across, down) => [x + width / 2 + (across - 180) * scale, y + 81 + down * scale],
      pull: (dx, dy) => [dx, dy],
    };
  }
  const margin = Math.max(26, 0.028 * width);
  const scale = Math.min((width - 2 * margin) / 620, (height - 4) / 360);
  return {
    place: (across, down) => [
      x + width / 2 + (down - 310) * scale,
      y + height / 2 + (180 - across) * scale,
    ],
    pull: (dx, dy) => [dy, -dx],
  };
}

/** Pulls a disc by so many pixels and lets go; the player's own goal is below. */
export async function pullDisc(page, disc, by) {
  const board = await boardOf(page);
  const [x, y] = board.place(...disc);
  const [dx, dy] = board.pull(...by);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx / 2, y + dy / 2);
  await page.mouse.move(x + dx, y + dy);
  await page.mouse.up();
}
