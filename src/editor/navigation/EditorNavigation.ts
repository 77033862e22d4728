/** Any screen's navigation object. */
export type EditorNavigation = {
  navigate: (route: 'Editor', target: { screen: string; params: object }) => void;
};
