export const faceVerifyTexts = {
  'faceVerify.enrollTitle': ['ثبت چهره', 'Register Face'],
  'faceVerify.verifyTitle': ['تأیید چهره', 'Verify Face'],
  'faceVerify.cameraPermission': ['دسترسی دوربین', 'Camera Permission'],
  'faceVerify.cameraPermissionMessage': [
    'برای باز کردن اپ با تأیید چهره، به دوربین اجازهٔ دسترسی بدهید.',
    'To unlock the app with face verification, grant camera access permission.',
  ],
  'faceVerify.grantPermission': ['اجازهٔ دسترسی', 'Grant Permission'],
  'faceVerify.noCamera': ['دوربین در دسترس نیست', 'Camera Not Available'],
  'faceVerify.noCameraMessage': [
    'دوربین جلویی برای تأیید چهره لازم است.',
    'Front camera is required for face verification.',
  ],
  'faceVerify.loading': ['در حال بارگذاری...', 'Loading...'],
  'faceVerify.hint': [
    'چهره را دقیقاً داخل کادر قرار دهید و مستقیم نگاه کنید',
    'Position your face exactly inside the frame and look straight ahead',
  ],
  'faceVerify.faceNotInFrame': [
    'چهره را واضح داخل کادر نگه دارید و دوباره تلاش کنید.',
    'Keep a clear face inside the frame and try again.',
  ],
  'faceVerify.verifyError': ['خطا در تأیید چهره', 'Error verifying face'],
  'faceVerify.requestButton': ['درخواست ثبت چهره', 'Request Face Registration'],
  'faceVerify.requestUpdateButton': ['درخواست به‌روزرسانی چهره', 'Request Face Update'],
  'faceVerify.requestSentMessage': [
    'درخواست شما ارسال شد. لطفاً منتظر تأیید مدیر بمانید...',
    'Your request has been sent. Please wait for manager approval...',
  ],
  'faceVerify.requestError': ['خطا در ارسال درخواست', 'Error sending request'],
  'faceVerify.approvalErrorPrefix': ['خطای درخواست تأیید:', 'Approval request error:'],
  'faceVerify.faceNotClear': [
    'چهره در عکس واضح نیست. نزدیک‌تر بیایید، نور را بیشتر کنید و تمام صورت را داخل بیضی نگه دارید.',
    'Face is not clear in the photo. Move closer, improve lighting, and keep your whole face inside the oval.',
  ],
  'faceVerify.faceQualityLow': [
    'کیفیت عکس چهره پایین است. در نور بهتر بایستید و چهره را وسط کادر نگه دارید.',
    'Face quality is too low. Use better light and keep your face centered.',
  ],
  'faceVerify.imageTooSmall': [
    'عکس خیلی کوچک است. نزدیک‌تر بیایید و دوباره تلاش کنید.',
    'Image is too small. Move closer and try again.',
  ],
  'faceVerify.countdownMessage': [
    'مطمئن شوید خودتان را در کادر می‌بینید...',
    'Make sure you see yourself in the frame...',
  ],
  'faceVerify.requestRejected': [
    'درخواست شما رد شد. لطفاً دوباره تلاش کنید.',
    'Your request was rejected. Please try again.',
  ],
  'faceVerify.tryAgain': ['تلاش مجدد', 'Try again'],
  'faceVerify.frameHintStraight': ['مستقیم به دوربین نگاه کنید', 'Look straight at camera'],
  'faceVerify.frameHintLeft': ['سر را کمی به چپ بچرخانید', 'Turn slightly left'],
  'faceVerify.frameHintRight': ['سر را کمی به راست بچرخانید', 'Turn slightly right'],
  'faceVerify.frameHintUp': ['چانه را کمی بالا بیاورید', 'Lift your chin a little'],
  'faceVerify.frameHintDown': ['چانه را کمی پایین بیاورید', 'Lower your chin a little'],
  'faceVerify.frameHintDefault': ['چهره را وسط کادر بیاورید', 'Keep your face centered'],
  'faceVerify.frameStatus': [
    'فریم {{frame}}/{{total}}: {{hint}}{{retryNote}}',
    'Frame {{frame}}/{{total}}: {{hint}}{{retryNote}}',
  ],
  'faceVerify.retrySuffix': [' (تلاش مجدد {{attempt}}/{{max}})', ' (retry {{attempt}}/{{max}})'],
  'faceVerify.retryFaceNotCentered': [
    'چهره درست داخل کادر نیست. {{frameHint}} و چشم‌ها را داخل راهنما نگه دارید.',
    'Face not centered. {{frameHint}}. Keep eyes inside the guide.',
  ],
  'faceVerify.retryCameraUnstable': [
    'دوربین ثابت نیست. گوشی را بی‌حرکت نگه دارید و دوباره تلاش کنید.',
    'Camera unstable. Hold phone steady and retry.',
  ],
  'faceVerify.retryFinal': [
    'آخرین تلاش: نزدیک‌تر بیایید و نور را بیشتر کنید.',
    'Final retry: move closer and improve light.',
  ],
  'faceVerify.retryGeneral': [
    'در نور بهتر دوباره تلاش کنید و گوشی را ثابت نگه دارید.',
    'Retry with better light and keep phone steady.',
  ],
  'faceVerify.alreadyRegisteredButton': [
    'قبلاً ثبت کرده‌ام — بررسی دوباره',
    'I already registered — check again',
  ],
  'faceVerify.alreadyRegisteredChecking': [
    'در حال بررسی ثبت قبلی...',
    'Checking previous enrollment...',
  ],
  'faceVerify.enrollmentRestored': [
    'چهرهٔ ثبت‌شده از سرور بازیابی شد. حالا می‌توانید چهره را تأیید کنید.',
    'Face enrollment restored from server. You can verify now.',
  ],
  'faceVerify.enrollmentConfirmed': [
    'چهرهٔ ثبت‌شدهٔ شما پیدا شد. حالا می‌توانید چهره را تأیید کنید.',
    'Your face enrollment was found. You can verify now.',
  ],
  'faceVerify.enrollmentRestoreFailed': [
    'ثبت چهرهٔ شما تأیید شده، اما فایل‌های آن روی سرور نیست. با پشتیبانی تماس بگیرید.',
    'An approved enrollment was found but face files are missing on the server. Contact support.',
  ],
  'faceVerify.noPriorEnrollment': [
    'برای حساب شما چهرهٔ تأییدشده‌ای پیدا نشد.',
    'No approved face enrollment was found for your account.',
  ],
  'faceVerify.guideStayStill': ['بی‌حرکت بمانید...', 'Hold still...'],
  'faceVerify.guidePlaceFace': ['چهره را داخل کادر قرار دهید', 'Place your face in the frame'],
  'faceVerify.verifyButton': ['تأیید چهره', 'Verify face'],
  'faceVerify.unlockingApp': ['در حال باز کردن اپ...', 'Opening app...'],
  'faceVerify.openPhoneSettings': ['تنظیمات گوشی', 'Open phone settings'],
  'faceVerify.debugPickTitle': ['کدام پیش‌نمایش درست است؟', 'Which preview is correct?'],
  'faceVerify.debugPickSubtitle': [
    'فقط ناحیه صورت داخل راهنما — نه کل فریم دوربین.',
    'Face only inside the guide — not the full camera frame.',
  ],
  'faceVerify.debugSavedHint': ['ذخیره‌شده روی این گوشی: #{{id}}', 'Saved on this phone: #{{id}}'],
  'faceVerify.debugCancel': ['لغو', 'Cancel'],
  'faceVerify.requestPendingAdmin': [
    'درخواست شما در انتظار تأیید مدیر است.',
    'Your request is pending admin approval.',
  ],
  'faceVerify.cancelled': ['لغو شد.', 'Cancelled.'],
  'faceVerify.verifyErrorLive': ['خطای تأیید: {{msg}}', 'Verify error: {{msg}}'],
  'faceVerify.approvalCaptureIntro': [
    '{{count}} عکس گرفته می‌شود. چهره را داخل راهنما نگه دارید و هر راهنما را دنبال کنید.',
    'We will capture {{count}} photos. Keep your face inside the guide and follow each hint.',
  ],
  'faceVerify.takingPhoto': ['در حال گرفتن عکس...', 'Taking photo...'],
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
  'faceVerify.requestSentSuccess': ['درخواست با موفقیت ارسال شد.', 'Request sent successfully.'],
  'faceVerify.title': ['تأیید چهره', 'Face verification'],
  'faceVerify.cameraAndLocationPermission': [
    'دسترسی دوربین و موقعیت',
    'Camera and location access',
  ],
  'faceVerify.cameraAndLocationPermissionMessage': [
    'برای تأیید چهره و ثبت حضور، به دوربین و موقعیت اجازهٔ دسترسی بدهید.',
    'Allow camera and location access to verify your face and record attendance.',
  ],
  'faceVerify.faceInFrame': ['چهره داخل کادر است', 'Face is in the frame'],
  'faceVerify.faceNotMatch': ['چهره مطابقت ندارد.', 'Face does not match.'],
  'faceVerify.enrollError': ['خطا در ثبت چهره', 'Error registering face'],
  'faceVerify.approvalRequired': ['تأیید مدیر لازم است.', 'Manager approval is required.'],
  'faceVerify.uploadTimeout': [
    'ارسال عکس بیش از حد طول کشید. اینترنت را بررسی کنید و دوباره تلاش کنید.',
    'The photo upload took too long. Check your connection and try again.',
  ],
  'faceVerify.failedTooManyTimes': [
    'چهره چند بار شناسایی نشد. دوباره تلاش کنید یا از پایین همین صفحه برای تأیید مدیر، درخواست به‌روزرسانی چهره بدهید.',
    'Face was not recognized several times. Try again or request a face update below for manager approval.',
  ],
  'faceVerify.statusSyncFailed': [
    'همگام‌سازی وضعیت ناموفق بود: {{msg}}',
    'Status sync failed: {{msg}}',
  ],
  'faceVerify.checkingFaceStatus': ['در حال بررسی وضعیت چهره...', 'Checking your face status...'],
  'faceVerify.readyTapVerify': [
    'آماده است؛ «تأیید چهره» را بزنید.',
    'Ready. Tap the button to verify.',
  ],
  'faceVerify.requestRejectedLive': ['درخواست شما رد شد.', 'Your request was rejected.'],
  'faceVerify.noApprovedFaceYet': [
    'هنوز چهرهٔ تأییدشده‌ای ندارید. عکس خود را برای تأیید بفرستید.',
    'No approved face yet. Submit your photo for approval.',
  ],
  'faceVerify.statusUnread': [
    'وضعیت چهرهٔ شما خوانده نشد. با برقراری اینترنت دوباره بررسی می‌شود.',
    'Your face status could not be read. It is checked again once you are online.',
  ],
  'faceVerify.statusCheckFailed': [
    'بررسی وضعیت ناموفق بود: {{msg}}',
    'Status check failed: {{msg}}',
  ],
  'faceVerify.faceCaptureOem': [
    'ثبت چهره #{{id}} (مدل این گوشی).',
    'Face capture #{{id}} (this phone model).',
  ],
  'faceVerify.buildingPreviews': ['در حال ساخت ۸ پیش‌نمایش...', 'Building 8 face-only previews...'],
  'faceVerify.approvedByAdmin': [
    'مدیر چهرهٔ شما را تأیید کرد؛ حالا «تأیید چهره» را بزنید.',
    'Approved by admin. You can verify now.',
  ],
  'faceVerify.rejectedByAdmin': ['مدیر درخواست چهرهٔ شما را رد کرد.', 'Rejected by admin.'],
  'faceVerify.cameraRestrictedSettings': [
    'دوربین برای این اپ محدود شده است. آن را در تنظیمات گوشی آزاد کنید.',
    'The camera is restricted for this app. Allow it in the phone settings.',
  ],
  'faceVerify.cameraErrorMessage': ['خطای دوربین: {{message}}', 'Camera error: {{message}}'],
  'faceVerify.capturePassPick': [
    'ثبت {{pass}}/{{total}} — پیش‌نمایش درست را انتخاب کنید',
    'Capture {{pass}}/{{total}} — pick correct preview #',
  ],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    faceVerify: typeof faceVerifyTexts;
  }
}
