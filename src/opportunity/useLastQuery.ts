import { useState } from 'react';

/** The last text that was searched: the results stay while the field is empty. */
export function useLastQuery(q = '') {
  const [last, setLast] = useState(q);
  if (q && q !== last) setLast(q);
  return q || last;
}
