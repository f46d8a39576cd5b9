import { addStyleSheets } from "../../../runtime/components/style-sheets";

/** Draws the pictures on the tiles of the categories. Only their page needs them: it asks for them when it opens. */
export async function showCategoryPictures(): Promise<void> {
  try {
    const { default: categoryPictures } = await import("./category-pictures.scss?inline");
    addStyleSheets("widgets", { categoryPictures });
  } catch (error) {
    console.error(error);
  }
}
