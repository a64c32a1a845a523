import type { CameraPosition } from '../cameraTypes';

/** Any camera counts as either side; a browser that gives none shows a drawn scene. */
export async function openVideo(position: CameraPosition, width: number): Promise<MediaStream> {
  if (!navigator.mediaDevices) return drawnScene();
  const facingMode = position === 'front' ? 'user' : 'environment';
  try {
    return await navigator.mediaDevices.getUserMedia({
      video: { facingMode, width: { ideal: width }, height: { ideal: (width * 3) / 4 } },
    });
  } catch {
    return drawnScene();
  }
}

const FRAMES_PER_SECOND = 5;

/** A head and shoulders, so that the face guide has something to frame. */
function drawnScene(): MediaStream {
  const canvas = document.createElement('canvas');
  canvas.width = 720;
  canvas.height = 960;
  const context = canvas.getContext('2d');
  const oval = (colour: string, x: number, y: number, width: number, height: number) => {
    if (!context) return;
    context.fillStyle = colour;
    context.beginPath();
    context.ellipse(x, y, width, height, 0, 0, 2 * Math.PI);
    context.fill();
  };
  const draw = () => {
    if (!context) return;
    context.fillStyle = '#5d7684';
    context.fillRect(0, 0, canvas.width, canvas.height);
    oval('#2c4a63', 360, 980, 330, 240);
    oval('#3a2a22', 360, 400, 190, 250);
    oval('#d9a988', 360, 440, 160, 215);
    oval('#2b2320', 300, 410, 16, 11);
    oval('#2b2320', 420, 410, 16, 11);
    oval('#a8564e', 360, 550, 44, 12);
  };
  draw();
  const stream = canvas.captureStream(FRAMES_PER_SECOND);
  // A canvas that stands still sends no frames.
  const timer = setInterval(() => {
    if (stream.getTracks().every((track) => track.readyState === 'ended')) clearInterval(timer);
    else draw();
  }, 1000 / FRAMES_PER_SECOND);
  return stream;
}
