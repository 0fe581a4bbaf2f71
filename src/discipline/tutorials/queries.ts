import { gql } from '#/core/documents';
import { type Raw, RecordModel } from '#/core/records';
import { once, query } from '#/core/requests';
import { Tutorial, TutorialCategory } from '#/data/content/cases/Tutorial';
import { checklistInfo } from '#/data/content/program/ChecklistItem';

class Tutorials extends RecordModel {
  get categories() {
    return this.many('categories', () => TutorialCategory);
  }
  /** Those of a category. */
  of({ key }: TutorialCategory) {
    return this.many('tutorials', () => Tutorial).filter(tutorial => tutorial.category_key === key);
  }
}

/** All there are; nothing when the service has no categories, which is then asked again. */
export const getTutorials = once(
  query(
    'tutorial.all',
    value => {
      const all = new Tutorials((value ?? {}) as Raw);
      return all.categories.length > 0 ? all : null;
    },
    gql`
      query getTutorials {
        tutorial {
          all {
            categories { description { cn en } key title { cn en } }
            tutorials { title slug category_key steps { image_url } }
          }
        }
      }
    `,
  ),
);

export const getTutorial = query(
  'tutorial.get',
  Tutorial,
  gql<{ id: string }>`
    query getTutorialQuery($id: String!) {
      tutorial {
        get(id: $id) {
          my_checklist { id } num_checklist checklist { title } slug
          steps { plain image_url title }
          summary { plain }
          tips { plain }
          title
        }
      }
    }
  `,
);

export const getTutorialChecklist = query(
  'tutorial.get',
  checklistInfo,
  gql<{ id: string }>`
    query getTutorialChecklistInfo($id: String!) { tutorial { get(id: $id) { my_checklist { id } num_checklist } } }
  `,
);
