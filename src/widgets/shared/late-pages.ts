import type { ScopeAccess } from "../../runtime/registry-access";
import { type LoadPart, loadPart } from "./widget-part";

/** After so many milliseconds the player reads that a page does not arrive. A browser would wait for minutes. */
const PATIENCE = 30_000;

/** What a widget's model says of its pages: most players never see most of them, so each arrives when it is opened. */
export interface LatePagesData<P extends string> {
  /** The page that the player has chosen. */
  currentTab: P | null;
  /** The pages that have arrived, and the one that could not be fetched. */
  arrivedPages: P[];
  missingPage: P | null;
}

interface LatePagesModel<P extends string> {
  getData(): LatePagesData<P>;
  setParams(changes: Partial<LatePagesData<P>>): void;
}

export const createLatePages = () => ({ currentTab: null, arrivedPages: [], missingPage: null });

/** Brings a page that the player has opened, unless it is there. */
export async function fetchPage<P extends string>(
  widget: ScopeAccess,
  /** The widget may be closed by the time that the page arrives. */
  model: LatePagesModel<P>,
  page: P,
  load: LoadPart | undefined,
): Promise<void> {
  model.setParams({ missingPage: null });
  if (!load || model.getData().arrivedPages.includes(page)) {
    return;
  }
  const tellMissing = () => {
    if (page === model.getData().currentTab) {
      model.setParams({ missingPage: page });
    }
  };
  const timer = setTimeout(tellMissing, PATIENCE);
  try {
    await loadPart(widget, load);
    const { arrivedPages, missingPage } = model.getData();
    model.setParams({
      arrivedPages: [...arrivedPages, page],
      missingPage: missingPage === page ? null : missingPage,
    });
  } catch (error) {
    console.error(error);
    tellMissing();
  } finally {
    clearTimeout(timer);
  }
}
