export async function resumeQrPunchAfterFaceVerify(): Promise<void> {}
