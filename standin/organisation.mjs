/**
 * The invented organisation. Phone numbers are clearly made up (0912 000 00xx).
 * `face` is what the face service knows of each employee when the server starts.
 */
export const ORGANISATIONS = [
  { _id: 'org-karaneh', name: 'شیلات نمونهٔ کرانه' },
  { _id: 'org-toluka', name: 'پخش نمونهٔ تولوکا' },
];

const PEOPLE = [
  {
    _id: 'emp-sara',
    name: 'سارا محمدی',
    phone: '09120000011',
    role: 'user',
    note: 'enrolled, punches by NFC tag',
  },
  {
    _id: 'emp-amir',
    name: 'امیر رضایی',
    phone: '09120000012',
    role: 'user',
    face: 'none',
    hasNfcPhone: false,
    note: 'new: no face yet, punches by QR code',
  },
  {
    _id: 'emp-babak',
    name: 'بابک کاظمی',
    phone: '09120000013',
    role: 'user',
    locked: true,
    note: 'account locked',
  },
  {
    _id: 'emp-hossein',
    name: 'حسین احمدی',
    phone: '09120000014',
    role: 'direct_manager',
    missionJobSlugs: ['direct_manager'],
    note: 'direct manager of the others',
  },
  {
    _id: 'emp-narges',
    name: 'نرگس صادقی',
    phone: '09120000015',
    role: 'ceo',
    organisations: ['org-karaneh', 'org-toluka'],
    note: 'chief executive, two organisations',
  },
  {
    _id: 'emp-kaveh',
    name: 'کاوه نوری',
    phone: '09120000016',
    role: 'user',
    missionJobSlugs: ['accounting_expert'],
    note: 'accounting',
  },
  {
    _id: 'emp-leila',
    name: 'لیلا حسینی',
    phone: '09120000017',
    role: 'hr_mission_observer',
    permissions: ['mission.report.hr'],
    note: 'human resources',
  },
];

export function initialEmployees() {
  return PEOPLE.map(({ organisations = ['org-karaneh'], ...person }) => ({
    _id: person._id,
    id: person._id,
    name: person.name,
    phone: person.phone,
    email: `${person._id.slice(4)}@karaneh.example`,
    role: person.role,
    permissions: person.permissions ?? [],
    missionJobSlugs: person.missionJobSlugs ?? [],
    organizations: ORGANISATIONS.filter(({ _id }) => organisations.includes(_id)),
    organizationIds: organisations,
    missionShebas: [],
    shebaMission: '',
    language: 'fa',
    locked: person.locked ?? false,
  }));
}

export function initialFaces() {
  return PEOPLE.map(({ _id, face = 'enrolled' }) => ({
    userId: _id,
    enrolled: face === 'enrolled',
  }));
}

export function initialNfcPhones() {
  return Object.fromEntries(PEOPLE.map(({ _id, hasNfcPhone = true }) => [_id, hasNfcPhone]));
}

/** Who can sign in, one line each, for the console and the operator page. */
export function describePeople() {
  return PEOPLE.map(({ phone, name, note }) => ({ phone, name, note }));
}

/** How one employee appears to another. */
export function publicPerson(state, userId) {
  const person = state.authentication.employees.find(({ _id }) => _id === userId);
  return person ? { _id: person._id, name: person.name, phone: person.phone } : null;
}
