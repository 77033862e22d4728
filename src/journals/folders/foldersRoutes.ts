/** The screens of the folders tab, and what they are given. */
export type FoldersRoutes = {
  NotebooksPage: { openDrawer?: boolean } | undefined;
  ReorderNotebook: undefined;
  EditDefaultGroup: undefined;
};
