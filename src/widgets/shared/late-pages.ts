import type { ScopeAccess } from "../../runtime/registry-access";
import { wait, whenIdle } from "../../runtime/timing";
import { fetchPart, type LoadPart, loadPart } from "./widget-part";

/** After so many milliseconds the player reads that a page does not arrive. A browser would wait for minutes. */
const PATIENCE = 30_000;
/** For so many milliseconds a page has the connection for itself. */
const LEAD = 2000;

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

/**
 * Who can use one page will open another one soon: their files come now, in no hurry and one page after another, as long as
 * the player stays where they are. The browser keeps them until `fetchPage` asks for them.
 */
export async function fetchOtherPages<P extends string>(
  widget: ScopeAccess & { readonly isGone?: boolean },
  model: LatePagesModel<P>,
  pages: readonly P[],
  parts: Readonly<Partial<Record<P, LoadPart>>>,
): Promise<void> {
  if (navigator.connection?.saveData) {
    return;
  }
  const { currentTab } = model.getData();
  await wait(LEAD);
  for (const page of pages) {
    await whenIdle();
    const data = model.getData();
    if (widget.isGone || data.currentTab !== currentTab) {
      return;
    }
    const load = parts[page];
    if (load && !data.arrivedPages.includes(page)) {
      try {
        await fetchPart(widget, load);
      } catch {
        // The tap that opens the page tries again, and tells the player.
        return;
      }
    }
  }
}

declare global {
  interface Navigator {
    /** Only some browsers tell. */
    readonly connection?: { readonly saveData?: boolean };
  }
}
