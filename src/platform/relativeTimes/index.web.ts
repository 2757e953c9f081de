// Browsers bring their own words for relative times.
export {}
