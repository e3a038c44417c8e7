/*
 * Push stores nothing and Pop leaves the caller's request unchanged; both return NOT_BUILT's
 * result.
 */
#include "client/present/cltChatRequestQueue.h"

#include "core/NotBuilt.h"

bool cltChatRequestQueue::Push(uint16_t, const char16_t*, uint8_t, uint8_t) { return NOT_BUILT("push"); }

bool cltChatRequestQueue::Pop(cltChatRequest&) { return NOT_BUILT("pop"); }

void cltChatRequestQueue::Clear() { NOT_BUILT("clear"); }
