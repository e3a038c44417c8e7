// What the player types into the chat: commands, macros, and lines for a channel.
#pragma once

#include "client/present/cltChatRequestQueue.h"

class cltChatManager : public cltChatRequestQueue
{
public:
    void Init();
    void ProcessInput(); // takes one line off the queue, once a frame
    bool SendChat(int16_t type, const char16_t* text, int32_t value, int32_t target, bool forced);
};
