/**
 * Supplies the wording for registering and verifying a face: permissions, capture hints, retries,
 * uploads and manager approval. ValuesIn reads the {{markers}} from the first text of a pair only,
 * so both languages must use the same names. Texts nest: frameStatus has no space between {{hint}}
 * and {{retryNote}}, and retrySuffix brings its own leading space. With frame 2, total 5, the hint
 * "Turn slightly left" and the note " (retry 1/3)", it reads "Frame 2/5: Turn slightly left (retry
 * 1/3)". Units stand in the text, so percent is passed as 40, not "40%".
 */
export const faceVerifyTexts = {
  'faceVerify.enrollTitle': ['Register Face', 'Register Face'],
  'faceVerify.verifyTitle': ['Verify Face', 'Verify Face'],
  'faceVerify.cameraPermission': ['Camera Permission', 'Camera Permission'],
  'faceVerify.cameraPermissionMessage': [
    'To unlock the app with face verification, grant camera access permission.',
    'To unlock the app with face verification, grant camera access permission.',
  ],
  'faceVerify.grantPermission': ['Grant Permission', 'Grant Permission'],
  'faceVerify.noCamera': ['Camera Not Available', 'Camera Not Available'],
  'faceVerify.noCameraMessage': [
    'دوربین جلویی برای تأیید چهره لازم است.',
    'Front camera is required for face verification.',
  ],
  'faceVerify.loading': ['Loading...', 'Loading...'],
  'faceVerify.hint': [
    'Position your face exactly inside the frame and look straight ahead',
    'Position your face exactly inside the frame and look straight ahead',
  ],
  'faceVerify.faceNotInFrame': [
    'Keep a clear face inside the frame and try again.',
    'Keep a clear face inside the frame and try again.',
  ],
  'faceVerify.verifyError': ['Error verifying face', 'Error verifying face'],
  'faceVerify.requestButton': ['Request Face Registration', 'Request Face Registration'],
  'faceVerify.requestUpdateButton': ['Request Face Update', 'Request Face Update'],
  'faceVerify.requestSentMessage': [
    'Your request has been sent. Please wait for manager approval...',
    'Your request has been sent. Please wait for manager approval...',
  ],
  'faceVerify.requestError': ['Error sending request', 'Error sending request'],
  'faceVerify.approvalErrorPrefix': ['Approval request error:', 'Approval request error:'],
  'faceVerify.faceNotClear': [
    'Face is not clear in the photo. Move closer, improve lighting, and keep your whole face inside the oval.',
    'Face is not clear in the photo. Move closer, improve lighting, and keep your whole face inside the oval.',
  ],
  'faceVerify.faceQualityLow': [
    'Face quality is too low. Use better light and keep your face centered.',
    'Face quality is too low. Use better light and keep your face centered.',
  ],
  'faceVerify.imageTooSmall': [
    'Image is too small. Move closer and try again.',
    'Image is too small. Move closer and try again.',
  ],
  'faceVerify.countdownMessage': [
    'Make sure you see yourself in the frame...',
    'Make sure you see yourself in the frame...',
  ],
  'faceVerify.requestRejected': [
    'Your request was rejected. Please try again.',
    'Your request was rejected. Please try again.',
  ],
  'faceVerify.tryAgain': ['Try again', 'Try again'],
  'faceVerify.frameHintStraight': ['Look straight at camera', 'Look straight at camera'],
  'faceVerify.frameHintLeft': ['Turn slightly left', 'Turn slightly left'],
  'faceVerify.frameHintRight': ['Turn slightly right', 'Turn slightly right'],
  'faceVerify.frameHintUp': ['Lift your chin a little', 'Lift your chin a little'],
  'faceVerify.frameHintDown': ['Lower your chin a little', 'Lower your chin a little'],
  'faceVerify.frameHintDefault': ['Keep your face centered', 'Keep your face centered'],
  'faceVerify.frameStatus': [
    'فریم {{frame}}/{{total}}: {{hint}}{{retryNote}}',
    'Frame {{frame}}/{{total}}: {{hint}}{{retryNote}}',
  ],
  'faceVerify.retrySuffix': [' (تلاش مجدد {{attempt}}/{{max}})', ' (retry {{attempt}}/{{max}})'],
  'faceVerify.retryFaceNotCentered': [
    'چهره درست داخل کادر نیست. {{frameHint}} و چشمها را داخل راهنما نگه دارید.',
    'Face not centered. {{frameHint}}. Keep eyes inside the guide.',
  ],
  'faceVerify.retryCameraUnstable': [
    'Camera unstable. Hold phone steady and retry.',
    'Camera unstable. Hold phone steady and retry.',
  ],
  'faceVerify.retryFinal': [
    'Final retry: move closer and improve light.',
    'Final retry: move closer and improve light.',
  ],
  'faceVerify.retryGeneral': [
    'Retry with better light and keep phone steady.',
    'Retry with better light and keep phone steady.',
  ],
  'faceVerify.alreadyRegisteredButton': [
    'I already registered — check again',
    'I already registered — check again',
  ],
  'faceVerify.alreadyRegisteredChecking': [
    'Checking previous enrollment...',
    'Checking previous enrollment...',
  ],
  'faceVerify.enrollmentRestored': [
    'Face enrollment restored from server. You can verify now.',
    'Face enrollment restored from server. You can verify now.',
  ],
  'faceVerify.enrollmentConfirmed': [
    'Your face enrollment was found. You can verify now.',
    'Your face enrollment was found. You can verify now.',
  ],
  'faceVerify.enrollmentRestoreFailed': [
    'An approved enrollment was found but face files are missing on the server. Contact support.',
    'An approved enrollment was found but face files are missing on the server. Contact support.',
  ],
  'faceVerify.noPriorEnrollment': [
    'No approved face enrollment was found for your account.',
    'No approved face enrollment was found for your account.',
  ],
  'faceVerify.guideStayStill': ['Hold still...', 'Hold still...'],
  'faceVerify.guidePlaceFace': ['Place your face in the frame', 'Place your face in the frame'],
  'faceVerify.verifyButton': ['Verify face', 'Verify face'],
  'faceVerify.unlockingApp': ['Opening app...', 'Opening app...'],
  'faceVerify.openPhoneSettings': ['Open phone settings', 'Open phone settings'],
  'faceVerify.debugPickTitle': ['Which preview is correct?', 'Which preview is correct?'],
  'faceVerify.debugPickSubtitle': [
    'فقط ناحیه صورت داخل راهنما — نه کل فریم دوربین.',
    'Face only inside the guide — not the full camera frame.',
  ],
  'faceVerify.debugSavedHint': ['ذخیرهشده روی این گوشی: #{{id}}', 'Saved on this phone: #{{id}}'],
  'faceVerify.debugCancel': ['Cancel', 'Cancel'],
  'faceVerify.requestPendingAdmin': [
    'Your request is pending admin approval.',
    'Your request is pending admin approval.',
  ],
  'faceVerify.cancelled': ['Cancelled.', 'Cancelled.'],
  'faceVerify.verifyErrorLive': ['خطای تأیید: {{msg}}', 'Verify error: {{msg}}'],
  'faceVerify.approvalCaptureIntro': [
    '{{count}} عکس گرفته میشود. چهره را داخل راهنما نگه دارید و هر راهنما را دنبال کنید.',
    'We will capture {{count}} photos. Keep your face inside the guide and follow each hint.',
  ],
  'faceVerify.takingPhoto': ['Taking photo...', 'Taking photo...'],
  'faceVerify.frameCapturedNext': [
    'فریم {{frame}} ثبت شد. استراحت کنید، فریم بعدی...',
    'Frame {{frame}} captured. Relax, next frame is coming...',
  ],
  'faceVerify.sendingPhotosForApproval': [
    'در حال ارسال {{count}} عکس برای تأیید مدیر...',
    'Sending {{count}} photos for admin approval...',
  ],
  'faceVerify.uploadingApprovalPhoto': [
    'در حال آپلود عکس تأیید... {{percent}}%',
    'Uploading approval photo... {{percent}}%',
  ],
  'faceVerify.uploadingApprovalPhotoWithSize': [
    'در حال آپلود عکس تأیید... {{percent}}% ({{loadedKb}}KB/{{totalKb}}KB)',
    'Uploading approval photo... {{percent}}% ({{loadedKb}}KB/{{totalKb}}KB)',
  ],
  'faceVerify.requestSentSuccess': ['Request sent successfully.', 'Request sent successfully.'],
  'faceVerify.title': ['title', 'title'],
  'faceVerify.cameraAndLocationPermission': [
    'camera and location permission',
    'camera and location permission',
  ],
  'faceVerify.cameraAndLocationPermissionMessage': [
    'camera and location permission message',
    'camera and location permission message',
  ],
  'faceVerify.faceInFrame': ['face in frame', 'face in frame'],
  'faceVerify.faceNotMatch': ['Face does not match.', 'Face does not match.'],
  'faceVerify.enrollError': ['enroll error', 'enroll error'],
  'faceVerify.approvalRequired': ['approval required', 'approval required'],
  'faceVerify.uploadTimeout': ['upload timeout', 'upload timeout'],
  'faceVerify.failedTooManyTimes': [
    'Face was not recognized several times. Try again or request a face update below for manager approval.',
    'Face was not recognized several times. Try again or request a face update below for manager approval.',
  ],
  'faceVerify.statusSyncFailed': [
    'همگامسازی وضعیت ناموفق بود: {{msg}}',
    'Status sync failed: {{msg}}',
  ],
  'faceVerify.checkingFaceStatus': ['checking face status', 'checking face status'],
  'faceVerify.readyTapVerify': ['ready tap verify', 'ready tap verify'],
  'faceVerify.requestRejectedLive': ['request rejected live', 'request rejected live'],
  'faceVerify.noApprovedFaceYet': ['no approved face yet', 'no approved face yet'],
  'faceVerify.statusCheckFailed': [
    'بررسی وضعیت ناموفق بود: {{msg}}',
    'Status check failed: {{msg}}',
  ],
  'faceVerify.faceCaptureOem': [
    'ثبت چهره #{{id}} (مدل این گوشی).',
    'Face capture #{{id}} (this phone model).',
  ],
  'faceVerify.buildingPreviews': ['building previews', 'building previews'],
  'faceVerify.approvedByAdmin': ['approved by admin', 'approved by admin'],
  'faceVerify.rejectedByAdmin': ['rejected by admin', 'rejected by admin'],
  'faceVerify.cameraRestrictedSettings': [
    'camera restricted settings',
    'camera restricted settings',
  ],
  'faceVerify.cameraErrorMessage': ['خطای دوربین: {{message}}', 'Camera error: {{message}}'],
  'faceVerify.capturePassPick': [
    'ثبت {{pass}}/{{total}} — پیشنمایش درست را انتخاب کنید',
    'Capture {{pass}}/{{total}} — pick correct preview #',
  ],
} as const;
