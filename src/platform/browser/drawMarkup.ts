/** A picture of XHTML, which a browser draws onto a canvas only from inside an SVG. */
export async function drawMarkup(
  markup: string,
  width: number,
  height: number,
): Promise<HTMLImageElement> {
  const picture = new Image();
  // Only a data address leaves the canvas readable.
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
      `<foreignObject width="100%" height="100%">${markup}</foreignObject></svg>`,
  )}`;
  await picture.decode();
  return picture;
}
