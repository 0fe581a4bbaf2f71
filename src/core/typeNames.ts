/** A copy without the type names that answers may carry and that the service does not take back. */
export function withoutTypeNames<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(withoutTypeNames) as T;
  const entries = Object.entries(value).filter(([key]) => key !== '__typename');
  return Object.fromEntries(entries.map(([key, inner]) => [key, withoutTypeNames(inner)])) as T;
}
