/*
 * The text is neither read nor masked; the answer is NOT_BUILT's.
 */
#include "client/present/cltWordFilter.h"

#include "core/NotBuilt.h"

bool cltWordFilter::IsTextAllowed(char16_t*, bool, bool) { return NOT_BUILT("is text allowed"); }
