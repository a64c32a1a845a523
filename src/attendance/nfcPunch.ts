/** True while tags are read. */
export async function startNfcAttendance(): Promise<boolean> {
  return false;
}

export async function stopNfcAttendance(): Promise<void> {}

export async function armNfcTagProgram(): Promise<boolean> {
  return false;
}

export async function cancelNfcTagProgram(): Promise<void> {}

export async function resumeNfcPunchAfterFaceVerify(): Promise<void> {}
