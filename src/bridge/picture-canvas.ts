/** Shows one picture after another. While one is being read, only the newest of the others waits. */
export function createPictureCanvas() {
  const canvas = document.createElement("canvas");
  const context = canvas.getContext("bitmaprenderer");
  let density = 1;
  let waiting: string | null = null;
  let isReading = false;

  async function show(data: string): Promise<void> {
    waiting = data;
    if (isReading) return;
    isReading = true;
    try {
      while (waiting !== null) {
        const bytes = bytesOf(waiting);
        waiting = null;
        const picture = await createImageBitmap(new Blob([bytes]));
        canvas.width = picture.width;
        canvas.height = picture.height;
        scale();
        context?.transferFromImageBitmap(picture);
      }
    } finally {
      isReading = false;
    }
  }

  /** One dot of the picture is one of the screen. */
  function scale(): void {
    canvas.style.width = `${canvas.width / density}px`;
    canvas.style.height = `${canvas.height / density}px`;
  }

  function setDensity(next: number): void {
    density = next;
    scale();
  }

  return { canvas, show, setDensity };
}

function bytesOf(data: string): Uint8Array<ArrayBuffer> {
  const text = atob(data);
  const bytes = new Uint8Array(text.length);
  for (let place = 0; place < text.length; place++) bytes[place] = text.charCodeAt(place);
  return bytes;
}
