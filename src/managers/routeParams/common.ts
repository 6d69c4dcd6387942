/** Names one open page, as `usePageKey()` tells it; what a `go_back_key` holds. */
export type PageKey = string;
