import { execute } from './answers';
import { records } from './records';
import { success } from './samples';
import { createWorld, type Person, type World } from './world';

type Values = Record<string, unknown>;

export interface ServiceRequest {
  path: string;
  params: Values;
}

/** A request that may have changed something, with what else went into it. */
export interface Change {
  by: string;
  at: number;
  /** How many names had been given to new things. */
  made: number;
  request: ServiceRequest;
}

/** That someone follows, keeps or likes something. */
interface Mark {
  by: string;
  kind: string;
  id: string;
  created: string;
}

/**
 * The service in small. It answers any document from the samples under `records/`, through the document's own selection,
 * and keeps what its users change.
 */
export class Service {
  readonly world: World;
  /** Who is logged in. */
  me: Person;
  marks: Mark[];
  private readonly guest: Person;
  private readonly owner: Person;
  private readonly ownerDetails: Values;
  private token: boolean;
  private made = 0;
  /** The moment of an earlier change, while it is made again. */
  private moment?: number;
  /** Hears of each change before it is made. */
  onChange: (change: Change) => void = () => {};
  private readonly warned = new Set<string>();

  constructor(private readonly phone: { language(): 'cn' | 'en'; now(): number; account?: Values | null }) {
    const { account } = phone;
    this.world = createWorld(phone.now());
    this.guest = this.world.person('guest')!;
    this.owner = account?.is_trial ? this.guest : this.findOwner(account?.uuid);
    this.ownerDetails = describe(this.owner, account ?? {});
    this.token = account !== null;
    this.me = this.token ? this.owner : this.guest;
    this.marks = this.world.people.flatMap(({ uuid: by, follows = [], bookmarks }) =>
      Object.entries({ user: follows.map(one => one.uuid), ...bookmarks }).flatMap(([kind, ids]) =>
        ids.map((id, index) => ({ by, kind, id, created: this.world.moment(-2 - index * 3) })),
      ),
    );
  }

  /** The person of the cast to whom the phone belongs, or someone new who is like the main one. */
  private findOwner(uuid: unknown): Person {
    const { main, people, person } = this.world;
    const known = person(uuid ?? main);
    if (known) return known;
    people.push({ ...person(main)!, uuid: String(uuid), follows: [], bookmarks: {} });
    return people.at(-1)!;
  }

  get language() {
    return this.phone.language();
  }

  /** The present moment, as records write it. */
  get now() {
    return `${new Date(this.moment ?? this.phone.now()).toISOString().slice(0, 19)}Z`;
  }

  /** What else the phone said of the account that is logged in: fields of its raw profile. */
  get details(): Values {
    return this.me === this.owner ? this.ownerDetails : {};
  }

  /** A name for something new. */
  newId(kind: string) {
    this.made += 1;
    return `${kind}-${this.made}`;
  }

  isMarked(kind: string, id: unknown): boolean {
    return this.marks.some(one => one.by === this.me.uuid && one.kind === kind && one.id === id);
  }

  mark(kind: string, id: unknown, on = true) {
    this.marks = this.marks.filter(one => one.by !== this.me.uuid || one.kind !== kind || one.id !== id);
    if (on) this.marks.unshift({ by: this.me.uuid, kind, id: String(id), created: this.now });
  }

  /** What someone has marked, the newest first. */
  marked(kind: string, by = this.me.uuid): string[] {
    return this.marks.filter(one => one.by === by && one.kind === kind).map(one => one.id);
  }

  hasToken(): boolean {
    return this.token;
  }

  loginAsTrial() {
    this.enter(this.guest);
  }

  login({ email, phone, password }: { email?: string; phone?: string; password?: string }) {
    const person = this.world.people.find(
      ({ login }) => login && login.password === password && (phone ? login.phone === phone : login.email === email),
    );
    if (!person) return 'forbidden';
    this.enter(person);
    return 'success';
  }

  /** Accounts of other networks belong to the main person. */
  loginBySocial() {
    this.enter(this.world.person(this.world.main)!);
  }

  register(as: { email?: string; name?: string; password?: string; phone?: string; captcha?: string }) {
    this.tell({ path: 'register', params: as });
    const { email = '', name = as.phone ?? '', password = '', phone = '' } = as;
    const { people } = this.world;
    if (people.some(one => email && one.login?.email === email)) return 'failure-email';
    if (people.some(one => one.name === name)) return 'failure-name';
    people.push({
      uuid: this.newId('user'),
      name,
      role: 'pupil',
      login: { email, phone, password },
      created: this.now,
      bio: '',
      high_school: null,
      institute: null,
      field: null,
      stage: null,
      grade: null,
      scene: null,
      city: null,
      avatar_key: null,
    });
    this.enter(people.at(-1)!);
    return 'success';
  }

  logout() {
    this.me = this.guest;
    this.token = false;
  }

  private enter(person: Person) {
    this.me = person;
    this.token = true;
  }

  /** Makes earlier changes again, then lets in who was there last. */
  restore(changes: Change[], user?: string | null) {
    const { me, token, onChange } = this;
    this.onChange = () => {};
    for (const { by, at, made, request } of changes) {
      const person = this.world.person(by);
      if (!person) continue;
      Object.assign(this, { me: person, moment: at, made });
      try {
        if (request.path === 'register') this.register(request.params);
        else this.answer(request);
      } catch {
        // What it was about is no longer among the samples.
      }
    }
    // Pages that are open at the same time give different names.
    Object.assign(this, { me, token, onChange, moment: undefined, made: this.phone.now() });
    const last = this.world.person(user);
    if (last) this.enter(last);
  }

  private tell(request: ServiceRequest) {
    this.onChange({ by: this.me.uuid, at: this.phone.now(), made: this.made, request });
  }

  answer(request: ServiceRequest): unknown {
    const { path, params } = request;
    if (path === '/graphql') {
      if (/^\s*mutation\b/m.test(String(params.query))) this.tell(request);
      return execute(String(params.query), (params.variables ?? {}) as Values, this);
    }
    // A relayed post names its real address among its parameters.
    const { path: address, ...form } = path === '/api/go/post/' ? params : { ...params, path };
    const sample = records[String(address)];
    if (sample === undefined) this.warn(String(address));
    if (typeof sample === 'function') this.tell(request);
    return typeof sample === 'function' ? (sample(form, this) ?? success) : (sample ?? null);
  }

  /** Tells once that the record files lack something. */
  warn(path: string) {
    if (this.warned.has(path)) return;
    this.warned.add(path);
    console.warn(`No sample for ${path}`);
  }
}

/** Gives someone the fields of a profile record that users can change; returns the others. */
function describe(person: Person, account: Values): Values {
  const {
    orientation_aim: scene = person.scene,
    orientation_degree: stage = person.stage,
    orientation_grade: grade = person.grade,
    gender = person.gender,
    bio = person.bio,
    avatar_key = person.avatar_key,
    email = person.login?.email,
    phone = person.login?.phone,
    ...others
  } = account;
  const login = (email || phone) && { password: '', ...person.login, email, phone };
  Object.assign(person, { scene, stage, grade, gender, bio, avatar_key, login });
  return others;
}
