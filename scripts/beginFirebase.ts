/*
 * Creates one Firestore document in `appParameters` for each entry of `buildAppParameters`, in the
 * emulator if one is set and otherwise in the cloud. Each record passes through `withOwnAddress`
 * as JSON text, is parsed again and then gets its kinds from `describe`. Documents that exist are
 * left alone, so a run that stopped halfway can be repeated.
 */
import { buildAppParameters } from '../sandbox/src/appParameters/parameters';
import { withOwnAddress } from '../sandbox/src/ownAddress';
import { getSetting } from '../src/config/build/environment';

/** Cloud Firestore wants the kind of each value said. */
function describe(value: unknown): object {
  // Arrays come first, because `typeof` calls them objects too.
  if (Array.isArray(value)) return { arrayValue: { values: value.map(describe) } };
  if (typeof value === 'object' && value) return { mapValue: { fields: describeMembers(value) } };
  if (typeof value === 'string') return { stringValue: value };
  if (typeof value === 'boolean') return { booleanValue: value };
  // Firestore's JSON carries integers as text: 4 becomes { integerValue: '4' }, while 2.5 becomes
  // { doubleValue: 2.5 }.
  return Number.isInteger(value) ? { integerValue: String(value) } : { doubleValue: value };
}

const describeMembers = (record: object) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, describe(value)]));

const project = getSetting('FIREBASE_PROJECT_ID');
const emulator = getSetting('FIRESTORE_EMULATOR_HOST');
/**
 * The emulator takes the word `owner` as a token with full rights.
 */
const token = emulator ? 'owner' : process.env.GOOGLE_ACCESS_TOKEN;
if (!project || !token) {
  console.error('This needs FIREBASE_PROJECT_ID, and GOOGLE_ACCESS_TOKEN or FIRESTORE_EMULATOR_HOST.');
  process.exit(1);
}

const google = emulator ? `http://${emulator}` : 'https://firestore.googleapis.com';
const collection = `${google}/v1/projects/${project}/databases/(default)/documents/appParameters`;
const sandbox = `localhost:${process.env.SANDBOX_PORT || 4000}`;

for (const [id, parameters] of Object.entries(buildAppParameters())) {
  const record = JSON.parse(withOwnAddress(JSON.stringify(parameters), sandbox)) as object;
  // A POST with `documentId` only creates: an id that is taken gives 409 and changes nothing.
  const reply = await fetch(`${collection}?documentId=${id}`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({ fields: describeMembers(record) }),
  });
  const isThere = reply.status === 409;
  if (!reply.ok && !isThere) {
    console.error(`Google refuses appParameters/${id}: ${await reply.text()}`);
    process.exit(1);
  }
  console.log(`appParameters/${id} ${isThere ? 'is there, and stays as it is' : 'is written'}`);
}
