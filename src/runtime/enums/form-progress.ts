/** How far a form that a server describes step by step has come. */
export const FormProgress = { START: "start", PROGRESS: "progress", COMPLETED: "completed" } as const;
export type FormProgress = (typeof FormProgress)[keyof typeof FormProgress];
