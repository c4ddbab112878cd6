declare const types: unique symbol;

type Typed<Kind, Result, Variables> = string & {
  readonly [types]: { kind: Kind; send: (variables: Variables) => Result };
};

/** The text of a query or mutation, which carries the types of its result and its variables for the compiler. */
export type TypedDocument<Result, Variables> = Typed<"request", Result, Variables>;

/** The text of a subscription. `Result` is the data of one event. */
export type TypedSubscription<Result, Variables> = Typed<"subscription", Result, Variables>;

/** `ResultOf<typeof getTalk>` is what a reply holds under `data`. */
export type ResultOf<Document> = Document extends Typed<unknown, infer Result, never> ? Result : never;

/** `RecordOf<typeof getTalk>` is the talk itself: the value of the document's one root field, when there is one. */
export type RecordOf<Document> = NonNullable<ResultOf<Document>[keyof ResultOf<Document>]>;

/** One entry of a page: `ItemOf<RecordOf<typeof talksByStatus>>`, or `ItemOf<Talk["teachers"]>`. */
export type ItemOf<Page> = Page extends { items: readonly (infer Item)[] } ? Item : never;
