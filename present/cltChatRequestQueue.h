/*
 * Chat lines waiting in order of arrival, with no upper bound on their number.
 */
#pragma once

#include "present/cltChatRequest.h"

#include <deque>

class cltChatRequestQueue
{
public:
    bool Push(uint16_t kind, const char16_t* text, uint8_t flag, uint8_t gm);
    bool Pop(cltChatRequest& request);
    void Clear();

private:
    std::deque<cltChatRequest> requests;
};
