export const meetingRoomTexts = {
  'meetingRoom.headerSubtitle': ['رزروها و درخواست جدید', 'Bookings and new requests'],
  'meetingRoom.heroTitle': ['اتاق‌های جلسه', 'Meeting rooms'],
  'meetingRoom.heroHint': [
    'درخواست ثبت می‌شود و بعد از تأیید مدیر فعال است.',
    'Submit a request; it stays pending until an admin approves.',
  ],
  'meetingRoom.ctaHint': [
    'اتاق را انتخاب کنید، بعد تاریخ و زمان خالی را.',
    'Choose a room, then date and free slots.',
  ],
  'meetingRoom.myBookings': ['رزروهای من', 'My bookings'],
  'meetingRoom.bookingsCount': ['{{count}} رزرو', '{{count}} booking(s)'],
  'meetingRoom.emptyBookings': ['هنوز رزروی ثبت نشده.', 'No bookings yet.'],
  'meetingRoom.newBooking': ['رزرو جدید', 'New booking'],
  'meetingRoom.room': ['اتاق', 'Room'],
  'meetingRoom.statusPending': ['در انتظار تأیید', 'Pending approval'],
  'meetingRoom.statusApproved': ['تأییدشده', 'Approved'],
  'meetingRoom.statusRejected': ['ردشده', 'Rejected'],
  'meetingRoom.statusCancelled': ['لغوشده', 'Cancelled'],
  'meetingRoom.pickRoom': ['انتخاب اتاق', 'Select room'],
  'meetingRoom.pickDateSlot': ['تاریخ و زمان', 'Date and time'],
  'meetingRoom.stepProgress': ['مرحله {{current}} از {{total}}', 'Step {{current}} of {{total}}'],
  'meetingRoom.noRooms': ['اتاقی تعریف نشده است.', 'No rooms defined.'],
  'meetingRoom.floorNum': ['طبقه {{num}}', 'Floor {{num}}'],
  'meetingRoom.capacityNum': ['ظرفیت {{num}} نفر', 'Capacity {{num}}'],
  'meetingRoom.selectedRoom': ['اتاق انتخاب‌شده', 'Selected room'],
  'meetingRoom.change': ['تغییر', 'Change'],
  'meetingRoom.selectDate': ['انتخاب تاریخ', 'Select date'],
  'meetingRoom.selectTime': ['انتخاب زمان', 'Select time'],
  'meetingRoom.noSlots': ['زمان خالی وجود ندارد.', 'No slots available.'],
  'meetingRoom.durationLabel': ['مدت (تعداد نیم‌ساعت)', 'Duration (number of 30-min slots)'],
  'meetingRoom.durationHalfHours': ['{{count}} نیم‌ساعت', '{{count}} × 30 min'],
  'meetingRoom.durationNotAvailable': [
    'از این ساعت، اتاق به این مدت خالی نیست.',
    'This duration is not available for the selected start.',
  ],
  'meetingRoom.submitRequest': ['ثبت درخواست رزرو', 'Submit booking request'],
  'meetingRoom.submitSuccess': [
    'درخواست رزرو ثبت شد و در انتظار تأیید است.',
    'Booking request submitted and pending approval.',
  ],
  'meetingRoom.submitError': ['ثبت درخواست انجام نشد.', 'Submit failed.'],
  'meetingRoom.cancelRequest': ['لغو درخواست', 'Cancel request'],
  'meetingRoom.cancelConfirm': [
    'این درخواست لغو شود؟ زمان آن آزاد می‌شود.',
    'Cancel this request? The slot will be freed.',
  ],
  'meetingRoom.cancelSuccess': ['درخواست لغو شد.', 'Request cancelled.'],
  'meetingRoom.cancelError': ['لغو انجام نشد.', 'Could not cancel.'],
  'meetingRoom.status': ['وضعیت', 'Status'],
  'meetingRoom.time': ['ساعت', 'Time'],
  'meetingRoom.date': ['تاریخ', 'Date'],
  'meetingRoom.selectRoomDateSlot': [
    'اتاق، روز و ساعت را انتخاب کنید.',
    'Please select room, date and time.',
  ],
  'meetingRoom.loadError': ['رزروهای اتاق جلسه دریافت نشد.', 'Could not load the room bookings.'],
} as const;

export const ceoMeetingTexts = {
  'ceoMeetingApp.headerSubtitle': ['درخواست جلسه با مدیرعامل', 'Request a meeting with the CEO'],
  'ceoMeetingApp.heroTitle': ['زمان‌های خالی مدیرعامل', 'CEO time slots'],
  'ceoMeetingApp.heroKicker': [
    'فقط اسلات‌هایی که اعلام شده قابل انتخاب است',
    'Only published availability can be booked',
  ],
  'ceoMeetingApp.heroHint': [
    'درخواست بعد از تأیید مدیر ثبت نهایی می‌شود. موضوع جلسه را کوتاه و شفاف بنویس.',
    'Your request stays pending until an admin approves it. Keep the subject short and clear.',
  ],
  'ceoMeetingApp.myRequests': ['درخواست‌های من', 'My requests'],
  'ceoMeetingApp.requestsCount': ['{{count}} مورد', '{{count}} item(s)'],
  'ceoMeetingApp.empty': ['هنوز درخواستی ثبت نشده', 'No requests yet'],
  'ceoMeetingApp.emptyHint': [
    'تاریخ و زمان خالی را انتخاب کنید و موضوع جلسه را بنویسید.',
    'Pick a date, a free start time, and enter a subject.',
  ],
  'ceoMeetingApp.newRequest': ['درخواست جدید', 'New request'],
  'ceoMeetingApp.formLead': ['تاریخ، زمان خالی و موضوع', 'Date, free slot, and subject'],
  'ceoMeetingApp.selectDate': ['تاریخ', 'Date'],
  'ceoMeetingApp.selectSlot': ['ساعت شروع', 'Start time'],
  'ceoMeetingApp.noSlots': [
    'در این روز زمان خالی نیست. روز دیگری را انتخاب کنید.',
    'No slots on this day. Try another date.',
  ],
  'ceoMeetingApp.subjectLabel': ['موضوع جلسه', 'Meeting subject'],
  'ceoMeetingApp.subjectPlaceholder': [
    'مثلاً برنامه‌ریزی بودجهٔ فصل آینده',
    'e.g. Budget planning for next quarter',
  ],
  'ceoMeetingApp.submit': ['ثبت درخواست', 'Submit request'],
  'ceoMeetingApp.submitSuccess': [
    'درخواست ثبت شد و در انتظار تأیید است.',
    'Request submitted and pending approval.',
  ],
  'ceoMeetingApp.submitError': ['ثبت درخواست انجام نشد.', 'Could not submit request.'],
  'ceoMeetingApp.statusPending': ['در انتظار تأیید', 'Pending'],
  'ceoMeetingApp.statusApproved': ['تأییدشده', 'Approved'],
  'ceoMeetingApp.statusRejected': ['ردشده', 'Rejected'],
  'ceoMeetingApp.statusCancelled': ['لغوشده', 'Cancelled'],
  'ceoMeetingApp.cancelRequest': ['لغو درخواست', 'Cancel request'],
  'ceoMeetingApp.cancelConfirm': [
    'این درخواست لغو شود؟ زمان آن آزاد می‌شود.',
    'Cancel this request? The slot will be freed.',
  ],
  'ceoMeetingApp.cancelSuccess': ['درخواست لغو شد.', 'Request cancelled.'],
  'ceoMeetingApp.cancelError': ['لغو انجام نشد.', 'Could not cancel.'],
  'ceoMeetingApp.loadError': [
    'درخواست‌های ملاقات دریافت نشد.',
    'Could not load the meeting requests.',
  ],
  'ceoMeetingApp.subjectTooShort': [
    'موضوع را حداقل دو کاراکتر وارد کن.',
    'Enter at least 2 characters for the subject.',
  ],
  'ceoMeetingApp.selectDateSlot': ['روز و ساعت را انتخاب کنید.', 'Please select date and time.'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    meetingRoom: typeof meetingRoomTexts;
    ceoMeetingApp: typeof ceoMeetingTexts;
  }
}
