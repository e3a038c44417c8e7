/*
 * Holds chat lines first in, first out: Push fills a new request at the back, Pop copies out the
 * front one and removes it.
 */
#include "present/cltChatRequestQueue.h"

#include "core/Format.h"

bool cltChatRequestQueue::Push(uint16_t kind, const char16_t* text, uint8_t flag, uint8_t gm)
{
    if (!text)
        return false;
    cltChatRequest& request = requests.emplace_back();
    request.kind = kind;
    CopyText(request.text, std::size(request.text), text);
    request.flag = flag;
    request.gm = gm;
    return true;
}

bool cltChatRequestQueue::Pop(cltChatRequest& request)
{
    // An empty queue leaves the caller's request untouched.
    if (requests.empty())
        return false;
    request = requests.front();
    requests.pop_front();
    return true;
}

void cltChatRequestQueue::Clear() { requests.clear(); }
