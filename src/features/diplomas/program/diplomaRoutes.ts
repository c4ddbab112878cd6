/** A program's dashboard, or its landing page for someone who is not enrolled. */
export const detailRoute = (id: string) => ({ pathname: "/diploma/[id]/detail", params: { id } }) as const;
