import { storageUrl } from '#/core/siteAddresses';
import { Institute } from './Institute';

/** An institute as its introduction shows it: without a picture when it has no logo. */
export class SchoolInfo extends Institute {
  override get logoUrl() {
    return storageUrl(this.text('logo_url'));
  }
}
