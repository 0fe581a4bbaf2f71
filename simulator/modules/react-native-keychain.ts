/**
 * Stores one JSON entry for each service in phone.secrets; a service without one reads as false.
 * Writing and clearing report through phone.onChange.
 */
interface Options {
  service: string;
}

export async function setGenericPassword(username: string, password: string, { service }: Options) {
  phone.secrets.set(service, JSON.stringify({ username, password }));
  phone.onChange();
}

export async function getGenericPassword({ service }: Options) {
  const entry = phone.secrets.get(service);
  return entry ? JSON.parse(entry) : false;
}

export async function resetGenericPassword({ service }: Options) {
  phone.secrets.delete(service);
  phone.onChange();
}
