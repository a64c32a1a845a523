/** What the printed code at a workplace door says. */
export interface DoorCode {
  workPlaceId: string;
  qrToken: string;
}

export async function stashPendingNfcForFace(_uid: string): Promise<void> {}

export async function takePendingNfcForFace(): Promise<string | null> {
  return null;
}

export async function clearPendingNfcForFace(): Promise<void> {}

export async function stashPendingQrForFace(_code: DoorCode): Promise<void> {}

export async function takePendingQrForFace(): Promise<DoorCode | null> {
  return null;
}

export async function clearPendingQrForFace(): Promise<void> {}
