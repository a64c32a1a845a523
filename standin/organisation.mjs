import { signatureOf } from './signature.mjs';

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
    fisheries: ['inspector', 'inspection_create'],
    note: 'enrolled, punches by NFC tag; farm inspector',
  },
  {
    _id: 'emp-amir',
    name: 'امیر رضایی',
    phone: '09120000012',
    role: 'user',
    face: 'none',
    hasNfcPhone: false,
    note: 'new: neither face nor signature yet, punches by QR code',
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
    fisheries: ['harvest_plan_create'],
    note: 'direct manager of the others, plans harvests',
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
    note: 'accounting, decides last about advances',
  },
  {
    _id: 'emp-leila',
    name: 'لیلا حسینی',
    phone: '09120000017',
    role: 'hr_mission_observer',
    permissions: ['mission.report.hr'],
    note: 'human resources, watches missions',
  },
  {
    _id: 'emp-maryam',
    name: 'مریم کریمی',
    phone: '09120000018',
    role: 'hr_manager',
    note: 'HR manager',
  },
  {
    _id: 'emp-reza',
    name: 'رضا موسوی',
    phone: '09120000019',
    role: 'admin',
    note: 'administrator and finance manager',
  },
  {
    _id: 'emp-zahra',
    name: 'زهرا رحیمی',
    phone: '09120000020',
    role: 'user',
    missionJobSlugs: ['accounting_manager', 'telecom_accountant'],
    note: 'accounting manager, pays the SIM charges',
  },
  {
    _id: 'emp-ali',
    name: 'علی قاسمی',
    phone: '09120000021',
    role: 'user',
    missionJobSlugs: ['transport_officer'],
    fisheries: ['truck_write'],
    note: 'transport officer, fills in the trucks of harvests',
  },
  {
    _id: 'emp-fatemeh',
    name: 'فاطمه جعفری',
    phone: '09120000022',
    role: 'user',
    permissions: ['correspondence.manage'],
    note: 'letters archive',
  },
  {
    _id: 'emp-mehdi',
    name: 'مهدی اکبری',
    phone: '09120000023',
    role: 'legal',
    note: 'lawyer',
  },
  {
    _id: 'emp-nima',
    name: 'نیما صالحی',
    phone: '09120000024',
    role: 'user',
    fisheries: ['office'],
    note: 'fisheries office',
  },
  {
    _id: 'emp-elham',
    name: 'الهام باقری',
    phone: '09120000025',
    role: 'user',
    fisheries: ['shop_hub'],
    note: 'fish shop',
  },
  {
    _id: 'emp-pouya',
    name: 'پویا مرادی',
    phone: '09120000026',
    role: 'user',
    fisheries: ['inspector'],
    note: 'farm inspector, fills in only what is assigned to him',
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

/** Whoever has a face on record has signed as well. */
export function initialSignatures() {
  return Object.fromEntries(
    PEOPLE.filter(({ face }) => face !== 'none').map(({ _id, name }) => [_id, signatureOf(name)]),
  );
}

/** What each employee may do in the fisheries; none of it unless named. */
export function initialFisheriesProfiles() {
  return PEOPLE.map(({ _id, name, fisheries = [] }) => ({
    id: _id,
    name,
    isOffice: fisheries.includes('office'),
    isInspector: fisheries.includes('inspector'),
    capabilities: fisheries.filter((right) => right !== 'office' && right !== 'inspector'),
  }));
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
