import { uploadFace, type FaceCropOption, type FaceImages } from '../faceUpload';
import { service } from '../service';
import type { UploadProgress } from '../transport';
import { path } from '../url';

const attendance = service('attendance');

interface FaceRequest {
  _id?: string;
  status?: string;
}

/** What the gateway knows of the employee's face; absent fields count as false. */
export interface FaceStatus {
  enrolled?: boolean;
  canVerify?: boolean;
  pendingRequest?: boolean;
  latestRequest?: FaceRequest | null;
  hasApprovedRequest?: boolean;
  /** An earlier enrolment was found and counts again. */
  restored?: boolean;
}

export const faceEndpoints = {
  getFaceStatus: () => attendance.get<FaceStatus>(path`/face/status`),
  syncFaceEnrollment: () => attendance.post<FaceStatus>(path`/face/status/sync`),
  verifyFace: (images: FaceImages, onProgress?: UploadProgress | null, crop?: FaceCropOption) =>
    uploadFace<{ match?: boolean }>({
      kind: 'verify',
      path: path`/face/verify`,
      images,
      onProgress,
      crop,
    }),
  requestFaceApproval: (
    images: FaceImages,
    reason?: string,
    onProgress?: UploadProgress | null,
    crop?: FaceCropOption,
  ) =>
    uploadFace<FaceRequest>({
      kind: 'approval',
      path: path`/face/approval-request`,
      images,
      reason,
      onProgress,
      crop,
    }),
  getMyFaceApprovalRequest: () =>
    attendance.get<FaceRequest | null>(path`/face/approval-request/my`),
  clearFaceSession: () => attendance.post(path`/face/session/clear`).catch(() => null),
};
